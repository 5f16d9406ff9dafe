namespace Zyrel;

public sealed partial class ZyrelDevConsoleUI
{
    /// <summary>One for each save slot, in their order.</summary>
    public Toggle[] slots = [];
    public Text savedLabel;

    [Callable]
    public void Save()
    {
        ZyrelDataManager.Instance.SaveCurrentPlayerData();
        ShowSlot();
    }

    /// <summary>Goes back to the desk and to what was saved last.</summary>
    [Callable]
    public void Reload() => ZyrelDataManager.Instance.LoadRestartScene();

    private void ListenToSlots()
    {
        for (var i = 0; i < slots.Length; i++)
        {
            var slot = i;
            slots[i].OnChange.Add(isOn =>
            {
                if (!isOn) return;
                ZyrelDataManager.Instance.SetCurrentSaveSlot(slot);
                Reload();
            });
        }
    }

    private void ShowSlot()
    {
        var active = ZData.Common.activeSaveSlot;
        for (var slot = 0; slot < slots.Length; slot++) slots[slot].SetWithoutNotify(slot == active);
        savedLabel.Words = $"Slot {active} saved at {ZyrelDataManager.GetSaveDataWriteDateTime(active):T}";
    }
}
