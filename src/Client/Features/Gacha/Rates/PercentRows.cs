/*
 * Draws the three kinds of line in the list of chances: a box, a group within it, and a single
 * hero or item. uPercent_Popup_List pools these rows and fills them through Init, so a row must
 * overwrite whatever its last use left behind. Taps on the upper two don't change the row itself:
 * they broadcast a PercentPopup_Slot with the level and the row's number, and the list redraws
 * with the new choice. The unit row is the leaf and opens a tooltip instead.
 */
using Host;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>The line of a box.</summary>
[Template("uis/kor/lobby/percent_popup_medium_slot")]
public class uPercent_Popup_Medium_Slot : QelScenelet, ILook
{
    [Ui] private QelText textLabel_;
    [Ui] private ToggleBG toggleIsOpen_;

    /// <summary>
    /// Position among the boxes that the list shows, from 0, and not an index into a table.
    /// </summary>
    private int tabIndex_;

    Box ILook.Look() => Strip(Heading(out textLabel_).Grow(), Fold(out toggleIsOpen_)).OnClick(OnClick).Height(48);

    public static Box Fold(out ToggleBG toggleIsOpen_) => Either(out toggleIsOpen_, Picture("up", 26), Picture("down", 26)).Size(26);

    public void Init(int tabIndex, int title, bool isOpen)
    {
        tabIndex_ = tabIndex;
        textLabel_.SetSystemString(title);
        toggleIsOpen_.OnToggle(isOpen);
    }

    public void OnClick() => PercentPopup_Slot.BroadCast(PercentPopup_Slot.SlotLevel.Medium, tabIndex_, !toggleIsOpen_.IsOn);
}

/// <summary>The line of a rarity or a number of stars, with the chance of all that is in it.</summary>
[Template("uis/kor/lobby/percent_popup_small_slot")]
public class uPercent_Popup_Small_Slot : QelScenelet, ILook
{
    /// <summary>
    /// uPercent_Popup_List splits heroes by SubType from this same tier on, so its constant of that
    /// name has to stay equal to this one.
    /// </summary>
    private const int AwakeningTier = 6;

    /// <summary>The colours of tiers, from common to legendary, and beyond.</summary>
    private static readonly Color[] metals =
    [
        Color.Hex("C4CCE8"), Color.Hex("8FE08E"), Color.Hex("7CC0FF"), Color.Hex("CC94FF"), Color.Hex("FFCB2E"), Color.Hex("FF8A68"),
    ];

    [Ui] private QelText textTier_, textPropPercent_;
    [Ui] private List<Image> imgYellowStars_;
    [Ui] private Image shine_;
    [Ui] private ToggleBG toggleIsOpen_;

    /// <summary>
    /// The group's key as the list made it: the item grade for equipment, a TierKey for heroes, 0
    /// for items. It goes back in the broadcast, where the list compares it with the open group.
    /// </summary>
    private int index_;

    Box ILook.Look()
    {
        var line = Strip(
                Picture("crown", 34),
                Title(out textTier_),
                SummonWidgets.Stars(out imgYellowStars_, 28),
                Space(),
                Title(out textPropPercent_),
                uPercent_Popup_Medium_Slot.Fold(out toggleIsOpen_)
            )
            .OnClick(OnClick)
            .Height(54)
            .Covered(Layers().On("ingot").As(out shine_));
        // The shine was laid over the line; as first sibling it is drawn before the texts and so
        // lies beneath them.
        shine_.Transform.SetAsFirstSibling();
        return line;
    }

    /// <summary>Whole percentages have no decimals, others two.</summary>
    public static string Percent(float probability)
    {
        // Rounds to hundredths of a percent, which then decide the format: 0.03 gives 300 parts
        // and "3 %", 0.035 gives 350 and "3.50 %".
        int parts = (int)MathF.Round(probability * 10000);
        return string.Format(parts % 100 == 0 ? "{0:F0} %" : "{0:F2} %", parts / 100.0);
    }

    /// <summary>
    /// Clamps first, so tiers outside the table take the nearest end: 0 is treated as 1 and gives
    /// metals[0], 9 is treated as 6 and gives metals[5].
    /// </summary>
    public static Color MetalOf(int rarity) => metals[Math.Clamp(rarity, 1, metals.Length) - 1];

    public void Init(ListGroupType groupType, int group, float probability, bool isOpen)
    {
        var key = new HeroTierKey();
        // Unpacks the group into Tier and SubType, which matter for heroes alone; the equipment
        // and item cases below don't read them.
        key.SetKey(index_ = group);
        textTier_.text = groupType switch
        {
            ListGroupType.Equip => $"[{string.Format(Texts.Stars.zorSystemString(), group)}]",
            ListGroupType.Hero when key is { Tier: AwakeningTier, SubType: (sbyte)SubType.Awake } => ItemHelper.GetSubTypeText(key.SubType),
            ListGroupType.Hero => $"[{ItemHelper.GetItemTierText(key.Tier)}]",
            _ => "",
        };
        // Of pieces only the stars tell how rare they are.
        int rarity = groupType == ListGroupType.Hero ? key.Tier : groupType == ListGroupType.Equip ? group : 1;
        (shine_.Color, textTier_.Color, textPropPercent_.Color) = (MetalOf(rarity), Theme.Brown, Theme.Brown);
        imgYellowStars_.ShowCount(groupType == ListGroupType.Equip ? group : 0);
        textPropPercent_.text = Percent(probability);
        toggleIsOpen_.OnToggle(isOpen);
    }

    public void OnClick() => PercentPopup_Slot.BroadCast(PercentPopup_Slot.SlotLevel.Small, index_, !toggleIsOpen_.IsOn);
}

/// <summary>The line of one hero or thing. Heroes are larger than their lines: their heads look over the edge.</summary>
[Template("uis/kor/lobby/percent_popup_unit_slot")]
public class uPercent_Popup_Unit_Slot : QelScenelet, ILook
{
    /// <summary>
    /// The slot is 78 + 6 = 84 high while the figure is 112, so it rises beyond the slot's top.
    /// </summary>
    private const float LineHeight = 78, Above = 6, FigureSize = 112, FigureWidth = 128, CardSize = 80, StarSize = 18;

    [Ui] private Transform transIcon_;
    [Ui] private QelText textType_, textName_, textPropPercent_;
    [Ui] private Image figure_, ground_, class_;
    [Ui] private List<Image> stars_;
    [Ui] private SceneObject hero_, marks_;

    /// <summary>
    /// Made for the first item this row shows and then kept, since the row is pooled and may show
    /// heroes in between.
    /// </summary>
    private uItemCard? iconSlot_;
    private ListGroupType groupType_;
    /// <summary>
    /// An index into UnitTable or ItemTable, depending on groupType_.
    /// </summary>
    private int index_;

    Box ILook.Look()
    {
        var line = Parchment
            .Line(
                new Box("room").Width(FigureWidth),
                Column(
                        Label(out textType_).Tint(Theme.Muted),
                        Heading(out textName_).Tint(Theme.Cream),
                        Row(Picture(out class_, size: 22), SummonWidgets.Stars(out stars_, StarSize)).Tight().Hug().As(out marks_)
                    )
                    .Flush()
                    .Left()
                    .Hug(),
                Space(),
                Heading(out textPropPercent_).Tint(Theme.Cream)
            )
            .Pad(16, 0);
        var figure = Place(
                new Box("ground").On("stripe-left").As(out ground_).AtFoot(LineHeight - 6, 4, 3),
                Picture(out figure_).At(Alignment.LowerCenter, 0, 3, FigureSize, FigureSize)
            )
            .Inside()
            .As(out hero_);
        ground_.Type = ImageType.Simple;
        return Place(
                line.AtFoot(LineHeight, 0, 0),
                Place(figure, Card(out transIcon_, CardSize).At(Alignment.LowerCenter, 0, 2, CardSize, CardSize))
                    .At(Alignment.LowerLeft, 6, 0, FigureWidth, LineHeight + Above)
                    .OnClick(OnIconClick)
            )
            .Height(LineHeight + Above);
    }

    // A tenth of a hundredth is a little less than a thousandth once it has been multiplied.
    private const double Inexact = 1e-6;

    /// <summary>Cut off after four decimals, so that it never promises more than is true.</summary>
    public static string Percent(float probability) => $"{Math.Truncate(probability * (1 + Inexact) * 1_000_000) / 10_000:F4} %";

    /// <summary>
    /// Switches both the hero parts and the card on or off each time, as a pooled row may have
    /// shown the other kind before. The GetData calls rely on the list having dropped rewards whose
    /// unit or item isn't in its table.
    /// </summary>
    public void Init(ListGroupType groupType, Qel.Objects.RandomBoxReward reward)
    {
        int index = reward.TableIndex;
        (groupType_, index_, textPropPercent_.text) = (groupType, index, Percent(reward.probability));
        bool isHero = groupType == ListGroupType.Hero;
        hero_.SetActive(isHero);
        marks_.SetActive(isHero);
        transIcon_.SceneObject.SetActive(!isHero);
        if (isHero)
            InitHero(UnitTable.GetData(index), RandomBoxGroupTable.GetData(reward.RandomBoxGroupTableIndex).Star);
        else InitEquipOrItem(ItemTable.GetData(index));
    }

    /// <summary>Shows a hero with the stars that he comes with.</summary>
    private void InitHero(UnitTable unit, int givenStars)
    {
        Looks.Show(figure_, PictureKinds.HalfFigure.Of(unit.Skin));
        ground_.Color = uPercent_Popup_Small_Slot.MetalOf(unit.Tier);
        Looks.Show(class_, CommonSprites.GetCardBattleType(unit.eBattleType));
        // The count depends on the Star of the reward's box group as well as on the unit.
        stars_.ShowCount(HeroRules.StartingEvolve(unit, givenStars));
        textType_.text = $"[{UnitSkinTable.GetData(unit.Skin).Title.zorLevelString()}]";
        textName_.SetLevelString(unit.Name);
    }

    private void InitEquipOrItem(ItemTable item)
    {
        if (iconSlot_ == null) iconSlot_ = uItemCard.CreateUI(transIcon_, uItemCard.Size.Small);
        iconSlot_!.ShowThing(item, 0);
        // Taps on the card reach the same handler as taps on the area around it.
        iconSlot_!.onClick_ = OnIconClick;
        iconSlot_!.SetSeal(false);
        iconSlot_.SetEquipOptionType(OptionType.None);
        // The tier appears just for slot items that have an equipment row. Others get an empty
        // text, which also wipes what the pooled row showed before.
        textType_.text =
            ItemRules.IsSlot(item.eSubType) && ItemRules.EquipRowOf(item) is { } piece
                ? $"[{ItemHelper.GetItemTierText(piece.ItemTier)}]"
                : "";
        textName_.SetLevelString(item.ItemName);
    }

    public void OnIconClick()
    {
        if (groupType_ == ListGroupType.Hero)
            uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.UnitInfo, index_), false);
        else
            ItemHelper.OnItemTooltip(index_, true);
    }
}
