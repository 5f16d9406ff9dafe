namespace Zyrel;

/// <summary>The sheet with the player's journals. One is open; others can be opened, begun and torn up.</summary>
public sealed class AddLayerContentSettings_Save : MenuSheet
{
    /// <summary>One for each slot.</summary>
    public List<SaveDataSlotUI> saveSlots = [];

    private static ZyrelDataManager Data => ZyrelDataManager.Instance;

    public void OnClickSlot(int slot)
    {
        ZyrelSoundManager.TriggerSound("typewriter_select");
        if (slot == Data.GetCurrentSaveSlot()) return;
        if (ZyrelDataManager.HasSaveDataAtSlot(slot)) Ask("$<UI-Journals-Load>", () => SaveAndLoad(slot));
        else Ask("$<UI-Journals-Create>", () => SaveAndLoad(slot));
    }

    public void OnClickDelete(int slot)
    {
        if (!ZyrelDataManager.HasSaveDataAtSlot(slot)) return;
        ZyrelSoundManager.TriggerSound("typewriter_feed");
        if (slot != Data.GetCurrentSaveSlot()) Ask("$<UI-Journals-Delete>", () => Delete(slot));
        else Ask("$<UI-Journals-DeleteCurrent>", () =>
        {
            Delete(slot);
            // A file that could not be deleted is still the player's game.
            if (!ZyrelDataManager.HasSaveDataAtSlot(slot)) Load(slot);
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        for (var i = 0; i < saveSlots.Count; i++)
        {
            var slot = i;
            saveSlots[i].SetDelegates(() => OnClickSlot(slot), () => OnClickDelete(slot));
        }
        Layer.Navi.SetCandidates(saveSlots.Select(static row => row.slotButton));
        Layer.Navi.designatedFirstSelectable = saveSlots[Data.GetCurrentSaveSlot()].slotButton;
        Layer.Navi.SetOnSelectedDelegate(RefreshTips);
        WhileEnabled(() => L10N.OnLocaleChanged += RefreshSlots, () => L10N.OnLocaleChanged -= RefreshSlots);
        RefreshSlots();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (ZyrelInput.rewrite && SelectedSlot is >= 0 and var slot && Layer.Takes(true)) OnClickDelete(slot);
    }

    private int SelectedSlot => saveSlots.FindIndex(row => row.slotButton == Layer.Navi.LocalSelected);

    private void RefreshTips()
    {
        var slot = SelectedSlot;
        // The journal that is being read is open already.
        var open = slot == Data.GetCurrentSaveSlot() ? "" : "Confirm:$<Btip-LoadSave>/";
        var delete = slot >= 0 && !ZyrelDataManager.HasSaveDataAtSlot(slot) ? "" : "/Rewrite:$<Btip-Delete>";
        Layer.Navi.SetInputTips($"{open}Move:$<Btip-Select>{delete}");
    }

    private void RefreshSlots()
    {
        for (var slot = 0; slot < saveSlots.Count; slot++)
        {
            var hasData = ZyrelDataManager.HasSaveDataAtSlot(slot);
            var date = hasData ? ZyrelDataManager.GetSaveDataWriteDateTime(slot).ToString("g", L10N.GameUICultureInfo) : "";
            var stage = hasData ? ZData.Common.GetSaveSlotMetaData(slot).lastUnlockedStage : StageIDPair.Null;
            saveSlots[slot].SetInfo(hasData, date, slot == Data.GetCurrentSaveSlot(), stage);
        }
    }

    private void Delete(int slot)
    {
        ZyrelDataManager.DeleteSaveDataAtSlot(slot);
        // The sheet was on its way out when the question came.
        if (IsGone) return;
        RefreshSlots();
        RefreshTips();
    }

    /// <summary>Nobody leaves a journal that could not be written: the player has just been told why.</summary>
    private static void SaveAndLoad(int slot)
    {
        if (Data.SaveCurrentPlayerData()) Load(slot);
    }

    private static void Load(int slot)
    {
        Data.SetCurrentSaveSlot(slot);
        Data.LoadRestartScene();
    }

    private static void Ask(string question, Action confirm) =>
        UINavigator.ShowTopConfirm(question, confirm, static () => { }, xl: false, textCenter: false);
}
