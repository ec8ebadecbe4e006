using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>The name of a chosen hero under his model. After a moment a click leads back to the bag.</summary>
[Template("uis/kor/lobby/herorewardview_popup"), Window(eUIType.lobby_HeroRewardView_Popup)]
public partial class uHeroRewardView_Popup : UIBase, ILook
{
    public sealed record Param(int unitIndex_, float WaitCloseTime_);

    [Ui] private CanvasGroup coverCanvasGroup_;
    [Ui] private QelText heroTitle_, heroName_, tier_;
    [Ui] private Image tierGround_;

    private float wait;

    Box ILook.Look() =>
        SummonWidgets
            .Introduction(
                SummonWidgets.TierRibbon(out tier_, out tierGround_),
                SummonWidgets.NamePlate(out heroTitle_, out heroName_),
                Tag(Label("touch"), Letters.Large)
            )
            .Width(1280, SummonWidgets.WidestScreen)
            .Height(720)
            .OnClick(OnClose)
            .As(out coverCanvasGroup_);

    public override IEnumerator OnOpenUI(object? param)
    {
        (int index, wait) = (Param)param!;
        var unit = UnitTable.GetData(index);
        heroTitle_.SetLevelString(UnitSkinTable.GetData(unit.Skin).Title);
        SummonWidgets.ShowName(heroName_, unit.Name.zorLevelString(), unit.Tier);
        SummonWidgets.ShowTier(tier_, tierGround_, unit.Tier);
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
