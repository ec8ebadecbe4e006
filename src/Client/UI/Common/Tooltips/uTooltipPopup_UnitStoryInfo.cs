using Host;
using Qel.Consts;

/// <summary>The story of a unit, or of what ties two of them together.</summary>
[Template("uis/kor/common/common_info_popup_unitstory", Frame.Bare, Width = 760, Height = 420)]
public class uTooltipPopup_UnitStoryInfo : QelUIScenelet, IDesigned, ISample
{
    [Ui] private Transform slotTrans_;
    [Ui] private QelText textTitle_;
    [Ui] private QelText textDecs_;
    [Ui] private QelText textWords_;
    [Ui] private QelText relationShipTitle_;
    [Ui] private QelText relationShipDesc_;
    [Ui] private ToggleBG? frameToggleBg_;

    private uItemCard? heroSlot_;

    public void Init(int unit)
    {
        ShowFrame(true);
        var row = UnitTable.GetData(unit);
        if (heroSlot_ == null) heroSlot_ = uItemCard.CreateUI(slotTrans_, uItemCard.Size.Medium);
        textTitle_.text = row.Name.zorLevelString();
        textDecs_.text = row.Desc.zorLevelString();
        textWords_.text = row.Dialog > 0 ? row.Dialog.zorLevelString() : "";
        if (heroSlot_ == null) return;
        UnitTooltips.Fill(heroSlot_, row, Math.Min((int)row.Tier, HeroConst.HeroBookMaxEvolve));
        heroSlot_.SetName(textTitle_.text);
        heroSlot_.SetNickName(UnitSkinTable.GetData(row.Skin).Title.zorLevelString());
    }

    public void InitRelationShip(int relationShip)
    {
        ShowFrame(false);
        var row = RelationShipTable.GetData(relationShip);
        if (row.Index <= 0) return;
        relationShipTitle_.text = row.RelationName.zorLevelString();
        relationShipDesc_.text = row.RelationStory.zorLevelString();
    }

    [Click]
    public void OnClose() => uTooltipPopup.CloseAround(this);

    protected override void OnDestroyed() => heroSlot_ = null;

    private void ShowFrame(bool isUnit)
    {
        if (frameToggleBg_ != null) frameToggleBg_.OnToggle(isUnit);
    }

    void IDesigned.Design()
    {
        TooltipLooks.Panel(SceneObject, nameof(OnClose));
        var unit = new SceneObject("unit", SceneObject, ui: true).Fill(SceneObject).SceneObject;
        slotTrans_.Put(unit, Alignment.UpperLeft, 30, -30, 176, 236);
        TooltipLooks.Bare(slotTrans_);
        textTitle_.Band(unit, 30, 36, 232, 60);
        TooltipLooks.Title(textTitle_, 28);
        textDecs_.Band(unit, 76, 190, 232, 36);
        TooltipLooks.Body(textDecs_);
        var words = Looks.Plate(unit, "words", "inset").Put(unit, Alignment.LowerCenter, 0, 28, 700, 96).SceneObject;
        textWords_.Fill(words, 22, 10, 22, 10);
        Looks.Write(textWords_, TextRole.Label, 18, color: Theme.Gold);

        var relation = new SceneObject("relation", SceneObject, ui: true).Fill(SceneObject).SceneObject;
        relationShipTitle_.Band(relation, 34, 36, 60, 60);
        Looks.Write(relationShipTitle_, TextRole.Heading, 28);
        relationShipDesc_.Fill(relation, 50, 92, 50, 40);
        TooltipLooks.Body(relationShipDesc_, 19);

        frameToggleBg_!.SceneObject.Clear();
        (frameToggleBg_.toggleObjArray_, frameToggleBg_.toggleOffObjArray_) = ([unit], [relation]);
        frameToggleBg_.OnToggle(true);
        Looks.ButtonOf(SceneObject, nameof(OnClose)).Transform.SetAsLastSibling();
    }

    void ISample.Fill() => Init(305);
}
