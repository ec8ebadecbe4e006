/*
 * Shows details of the entry picked on a selection ticket. TicketChoice holds three panels and
 * lets Show reveal the one that fits the type and fill it from the tables. Heroes and costumes
 * share a panel, whose search button opens a tooltip for a hero or toggles the costume's details
 * by way of a broadcast message. Equipment is described through a dummy piece, other items
 * straight from their table row.
 */
using Host;
using Qel.Consts;
using Qel.Helpers;
using QelNotify.Lobby;
using static Kit;
using eSelectType = uSelectTicket.eSelectType;

/// <summary>The entry that is chosen on a ticket, in the panel of its kind.</summary>
public class TicketChoice : Component, ILook
{
    [Ui] private uSelectTicket_Hero_Info leftHeroInfo_;
    [Ui] private uSelectTicket_Equip_Info leftEquipInfo_;
    [Ui] private uSelectTicket_Item_Info leftItemInfo_;

    Box ILook.Look() => Layers(Widget(out leftHeroInfo_).Hidden(), Widget(out leftEquipInfo_).Hidden(), Widget(out leftItemInfo_).Hidden());

    /// <summary>
    /// None matches no panel and no case below, so the index 0 is not looked up.
    /// </summary>
    public void Hide() => Show(eSelectType.None, 0, false);

    /// <summary>
    /// The index is a unit's for Hero and an item code for the other kinds; seal matters to
    /// equipment alone.
    /// </summary>
    public void Show(eSelectType type, int index, bool seal)
    {
        leftHeroInfo_.SceneObject.SetActive(type is eSelectType.Hero or eSelectType.Skin);
        leftEquipInfo_.SceneObject.SetActive(type == eSelectType.Equip);
        leftItemInfo_.SceneObject.SetActive(type == eSelectType.Item);
        switch (type)
        {
            case eSelectType.Hero: leftHeroInfo_.Init(index); break;
            case eSelectType.Skin: leftHeroInfo_.InitCostume(index); break;
            case eSelectType.Equip: leftEquipInfo_.Init(index, seal); break;
            case eSelectType.Item: leftItemInfo_.Init(index); break;
        }
    }
}

/// <summary>A hero, or a costume on its hero.</summary>
public class uSelectTicket_Hero_Info : QelUIScenelet, ILook
{
    [Ui] private HeroModelView model_;
    [Ui] private uSelectTicket_Costume_Info costumeInfo_;
    [Ui] private Image imgIconType_;
    [Ui] private Image[] imgStars_;
    [Ui] private QelText textNickName_, textName_;

    /// <summary>
    /// An itemIndex_ of 0 means that a hero is shown; otherwise it is the item code of the costume.
    /// OnClickDetail chooses by it.
    /// </summary>
    private int unitIndex_, itemIndex_;

    Box ILook.Look() => Panel(
        Row(
            Picture(out imgIconType_, size: 40),
            Column(Note(out textNickName_), Heading(out textName_)).Flush().Left().Grow(),
            IconButton("search", OnClickDetail)
        ),
        Row(Several(out imgStars_, 6, static (out star, _) => Picture(out star, "star", 24))).Flush(),
        Widget(out model_).Grow(), Widget(out costumeInfo_).Hidden()).Tight();

    public void Init(int unitIndex)
    {
        var unit = UnitTable.GetData(unitIndex);
        Show(unit, UnitSkinTable.GetData(unit.Skin), 0);
    }

    /// <summary>
    /// Goes from the item to its skin through TypeValue, and from the skin to the hero who wears
    /// it.
    /// </summary>
    public void InitCostume(int itemIndex)
    {
        var skin = UnitSkinTable.GetData(ItemTable.GetData(itemIndex).TypeValue);
        Show(UnitTable.GetData(skin.Unit), skin, itemIndex);
    }

    public void OnClickDetail()
    {
        if (itemIndex_ == 0)
            uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.UnitInfo, unitIndex_), false);
        else
        {
            // Sends 0 while the details are open, which hides them, and the costume's code while
            // they are closed.
            SelectDetailCostume.TempInstance.index = costumeInfo_.SceneObject.ActiveSelf ? 0 : itemIndex_;
            SelectDetailCostume.TempInstance.BroadCast();
        }
    }

    /// <summary>
    /// Receives the message that OnClickDetail sends. Listening ends when the panel is disabled, so
    /// a hidden one does not react.
    /// </summary>
    protected override void OnEnabled() => Listen<SelectDetailCostume>(message => costumeInfo_.Init(message.index));
    protected override void OnDisabled() => ListenNoMore();

    private void Show(UnitTable unit, UnitSkinTable skin, int itemIndex)
    {
        (unitIndex_, itemIndex_) = (unit.Index, itemIndex);
        // Closes costume details left open by the previous choice.
        costumeInfo_.Init(0);
        model_.Show(unit, skin.Index);
        imgIconType_.Sprite = CommonSprites.GetCardBattleType(unit.eBattleType);
        // Tiers below 5 show as many stars as the tier, so tier 3 lights three; from tier 5 on the
        // number is HeroBookMaxEvolve.
        for (int i = 0; i < imgStars_.Length; i++)
            imgStars_[i].SceneObject.SetActive(i < (unit.Tier < 5 ? unit.Tier : HeroConst.HeroBookMaxEvolve));
        textName_.SetLevelString(unit.Name);
        textNickName_.SetLevelString(skin.Title);
    }
}

/// <summary>The picture and the effects of a costume; hidden for any other code.</summary>
public class uSelectTicket_Costume_Info : Component, ILook
{
    [Ui] private CostumePortrait rawImg_;
    [Ui] private CostumeStats stats_;

    Box ILook.Look() => Strip(Widget(out rawImg_).Size(84), Widget(out stats_));

    /// <summary>
    /// A code of 0 or less is not looked up and hides the panel, as does an item without a skin
    /// row. The panel is made active before its picture and effects are filled.
    /// </summary>
    public void Init(int itemIndex)
    {
        var skin = itemIndex > 0 ? UnitSkinTable.table_.FindData(ItemTable.GetData(itemIndex).TypeValue) : null;
        SceneObject.SetActive(skin is not null);
        if (skin is null) return;
        rawImg_.Show(skin);
        stats_.Show(skin);
    }
}

/// <summary>
/// Describes a piece of equipment that the player need not own: the values come from a dummy piece
/// built for the item code and its grade.
/// </summary>
public class uSelectTicket_Equip_Info : QelUIScenelet, ILook
{
    private const float CardSize = 72, ValuesHeight = 128;
    private const string Shop = "meadow_scales";

    [Ui] private uItemCard itemSlot_;
    [Ui] private Showcase stage_;
    [Ui] private Image thing_, place_;
    [Ui] private QelText itemNameMain_, itemDesc_, itemSubTypeText_, baseStatusType_, baseStatusValue_;
    [Ui] private SceneObject baseStatus_;
    [Ui] private uHeroDetails_Equipment_EquipPossible itemEquipPossible_;
    [Ui] private PropertiesInPairs itemProperties_;
    [Ui] private uHeroDetails_Equipment_SkillInfo itemSkillInfo_;

    Box ILook.Look() => Panel(
        Showcase
            .Build(out stage_, out thing_, out place_)
            .Grow()
            .Over(Widget(out itemSlot_).Size(CardSize), Alignment.UpperLeft, inset: 10),
        Heading(out itemNameMain_).Sized(Letters.Title).Center(),
        Row(
                Label(out itemSubTypeText_).Tint(Theme.Muted).Hug(),
                Widget(out itemEquipPossible_).Hug()
            )
            .Gap(14)
            .Center(),
        Row(Label(out baseStatusType_).Grow(), Value(out baseStatusValue_).Right()).On("pill").Pad(16, 6).As(out baseStatus_),
        Scroll(Widget(out itemProperties_), Widget(out itemSkillInfo_), Paragraph(out itemDesc_)).Height(ValuesHeight)).Gap(7);

    /// <summary>
    /// The dummy is made before any widget is filled, so a failure is logged and leaves the panel
    /// with its earlier contents instead of a mixture.
    /// </summary>
    public void Init(int itemIndex, bool seal)
    {
        var row = ItemTable.GetData(itemIndex);
        // The item's TypeValue leads to its equipment row, whose grade is used as the star count
        // of the dummy.
        int stars = EquipItemTable.GetData(row.TypeValue).ItemGrade;
        if (Qel.Objects.EquipItem.GetDummyEquipItem(itemIndex, stars) is not { } piece)
        {
            QelDebug.LogError($"Failed to set dummy equipitem (index: {itemIndex})");
            return;
        }
        uItemCardFunc.InitEquipItem(itemSlot_, itemIndex, seal);
        this.ShowLarge(itemIndex, 1, thing_);
        Looks.ShowPlace(place_, Shop, Looks.Undimmed, PictureKinds.BlurredLandmark);
        stage_.Show(Staging.Top, Showcase.Plum, []);
        itemNameMain_.SetLevelString(row.ItemName);
        itemDesc_.SetLevelString(row.ItemDesc);
        itemSubTypeText_.text = ItemHelper.GetEquipTextOfItemSubType(piece.EquipSlotType);
        // Only pieces that are worn have one.
        baseStatus_.SetActive(!piece.Facts.IsStone);
        baseStatusType_.text = Utill.GetOptionString(piece.GetBaseStatusType(), piece.AttackType);
        baseStatusValue_.text = ItemHelper.GetValueTypeOfStatus(piece.GetBaseStatusValue(), piece.GetBaseStatusType(), false);
        itemEquipPossible_.Init(piece);
        // Both parts are filled from the piece first and have their story taken out afterwards;
        // itemDesc_ already carries that text.
        itemProperties_.Show(piece);
        itemSkillInfo_.Show(piece, 0);
        // The story is told below both, whatever the piece has.
        itemProperties_.LeaveOutStory();
        itemSkillInfo_.LeaveOutStory();
    }
}

/// <summary>The options of a piece, two in a line.</summary>
public class PropertiesInPairs : uHeroDetails_Equipment_Properties
{
    /// <summary>
    /// Two tiles and the gap need 186 + 18 + 186 = 390, which fits the 450 that uSelectTicket gives
    /// the panel; a third would need 594.
    /// </summary>
    private const float Wide = 186, High = 24;

    protected override Box Arrange(Box[] values)
    {
        // The grid is taken out of the box so that its spacing and alignment can be set before the
        // box is handed back.
        var pairs = Tiles(Wide, High, values).As(out GridLayout grid);
        (grid.Spacing, grid.ChildAlignment) = (new(18, 2), Alignment.UpperLeft);
        return pairs;
    }
}

/// <summary>
/// Describes an item that is not equipment, with name, text and large picture taken straight from
/// its code; no dummy piece is needed.
/// </summary>
public class uSelectTicket_Item_Info : QelUIScenelet, ILook
{
    [Ui] private uItemCard itemCard_;
    [Ui] private Showcase stage_;
    [Ui] private Image thing_, place_;
    [Ui] private QelText itemName_, itemDesc_;

    Box ILook.Look() =>
        Panel(
            Showcase
                .Build(out stage_, out thing_, out place_)
                .Grow()
                .Over(Widget(out itemCard_).Size(72), Alignment.UpperLeft, inset: 10),
            Heading(out itemName_).Sized(Letters.Title).Center(),
            Divider(),
            Paragraph(out itemDesc_).Sized(Letters.Large).Aligned(Alignment.UpperCenter).Height(110)
        );

    public void Init(int itemIndex)
    {
        var row = ItemTable.GetData(itemIndex);
        uItemCardFunc.InitItem(itemCard_, itemIndex, 0);
        this.ShowLarge(itemIndex, 1, thing_);
        Looks.ShowPlace(place_, "meadow_scales", Looks.Undimmed, PictureKinds.BlurredLandmark);
        stage_.Show(Staging.Special, Showcase.Plum, []);
        itemName_.SetLevelString(row.ItemName);
        itemDesc_.SetLevelString(row.ItemDesc);
    }
}
