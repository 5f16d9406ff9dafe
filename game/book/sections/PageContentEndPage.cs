namespace Zyrel;

/// <summary>The page that was kept free for the post. It holds what came with it.</summary>
public sealed class PageContentEndPage : PageContent
{
    public Button btnPicQuarl;
    public Button btnPicPhoto;
    public int itemDetailID_Photo = 201;
    public int itemDetailID_Drawing = 202;

    /// <summary>Shown as long as there is nothing else.</summary>
    public SceneObject? waiting;

    public override void OnPostPageContentLoad()
    {
        InitPhotos();
        InitNavi();
    }

    /// <summary>Only whoever told Quarl the truth gets his picture.</summary>
    public void InitPhotos()
    {
        var isClear = ZyrelGlobalVarAccess.IsGameClear;
        waiting?.Active = !isClear;
        btnPicPhoto.Object.Active = isClear;
        btnPicQuarl.Object.Active = isClear && ZyrelGlobalVarAccess.IsTellQuarlTruth;
        btnPicPhoto.OnClick.Add(() => OpenPhoto(itemDetailID_Photo));
        btnPicQuarl.OnClick.Add(() => OpenPhoto(itemDetailID_Drawing));
    }

    public void OpenPhoto(int id)
    {
        if (ZData.Config.itemDetailPageConfig.GetInfo(id) is not { overrideTemplate: { } template } info || UINavigator.GetPageLoaderInstance() is not { } journal) return;
        var popup = journal.AttachItemDetailPopupToAddLayer(template);
        popup.InitWithInfo(info);
        popup.SetOnClose(journal.DetachAddLayers);
        popup.Popup();
    }

    private void InitNavi()
    {
        var group = Object.Add<ZyrelUINaviGroup>(static group => (group.key, group.alwaysSelects) = ("EndPage", true));
        group.SetActive(true);
        group.SetCandidates(((Button[])[btnPicPhoto, btnPicQuarl]).Where(static button => button.Object.Active));
        group.SetInputTips(ZyrelGlobalVarAccess.IsGameClear ? "Confirm:$<Btip-CheckPostcards>/Move:$<Btip-Select>" : "");
    }
}
