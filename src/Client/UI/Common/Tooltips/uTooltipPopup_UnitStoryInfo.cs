using Host;
using Qel.Consts;
using static Kit;

/// <summary>The story of a unit, or of what ties two of them together.</summary>
[Template("uis/kor/common/common_info_popup_unitstory")]
public partial class uTooltipPopup_UnitStoryInfo : QelUIScenelet, ILook
{
    [Ui] private Transform slotTrans_;
    [Ui] private QelText nick_;
    [Ui] private QelText textTitle_;
    [Ui] private QelText textDecs_;
    [Ui] private QelText textWords_;
    [Ui] private QelText relationShipTitle_;
    [Ui] private QelText relationShipDesc_;
    [Ui] private ToggleBG? frameToggleBg_;

    private const float CardWidth = 156, CardHeight = 209;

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
        // Both stand beside the card, so that nothing but the stars lies on the picture.
        heroSlot_.LeaveOutNames();
        nick_.text = UnitSkinTable.GetData(row.Skin).Title.zorLevelString();
    }

    public void InitRelationShip(int relationShip)
    {
        ShowFrame(false);
        var row = RelationShipTable.GetData(relationShip);
        if (row.Index <= 0) return;
        relationShipTitle_.text = row.RelationName.zorLevelString();
        relationShipDesc_.text = row.RelationStory.zorLevelString();
    }

    public void OnClose() => uTooltipPopup.CloseAround(this);

    protected override void OnDestroyed() => heroSlot_ = null;

    private void ShowFrame(bool isUnit)
    {
        if (frameToggleBg_ != null) frameToggleBg_.OnToggle(isUnit);
    }

    Box ILook.Look() => Details(740, Corner(OnClose), Either(out frameToggleBg_,
        Row(
                Card(out slotTrans_).Width(CardWidth).Height(CardHeight),
                Column(
                    Column(Label(out nick_).Tint(Theme.Muted), Heading(out textTitle_).Sized(Letters.Title)).Flush().Left(),
                    Paragraph(out textDecs_).Sized(Letters.Heading),
                    Space(),
                    Panel(Paragraph(out textWords_).Sized(Letters.Large).Tint(Theme.Gold).Center())
                )
            )
            .Loose(),
        Column(Heading(out relationShipTitle_).Center(), Paragraph(out relationShipDesc_).Sized(Letters.Large))));
}
