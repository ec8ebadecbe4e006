using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>The name of a chosen hero under his model. After a moment a click leads back to the bag.</summary>
[Template("uis/kor/lobby/herorewardview_popup")]
public partial class uHeroRewardView_Popup : UIBase, ILook
{
    public sealed record Param(int unitIndex_, float WaitCloseTime_);

    [Ui] private CanvasGroup coverCanvasGroup_;
    [Ui] private QelText heroTitle_, heroName_;

    private float wait;

    Box ILook.Look() =>
        Column(Space(), Heading(out heroTitle_).Edged(), Title(out heroName_).Edged(), Note("touch").Edged())
            .Tight()
            .Center()
            .Pad(30)
            .Width(1280)
            .Height(720)
            .OnClick(OnClose)
            .As(out coverCanvasGroup_);

    public override IEnumerator OnOpenUI(object? param)
    {
        (int index, wait) = (Param)param!;
        var unit = UnitTable.GetData(index);
        heroTitle_.SetLevelString(UnitSkinTable.GetData(unit.Skin).Title);
        heroName_.SetLevelString(unit.Name);
        yield return base.OnOpenUI(param);
    }

    protected override void OnFrame() => coverCanvasGroup_.Interactable = (wait -= Clock.Delta) <= 0;

    public override eUIBackProcess OnProcessBackButton()
    {
        if (wait <= 0) OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose() => Qel.Scene.SceneManager.instance!.ChangeScene(eScene.lobby, eMainViewType.InventoryView);
}
