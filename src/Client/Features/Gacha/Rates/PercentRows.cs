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

    private int tabIndex_;

    Box ILook.Look() => Strip(Heading(out textLabel_).Grow(), Fold(out toggleIsOpen_)).OnClick(OnClick).Height(54);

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
    private const int AwakeningTier = 6;

    [Ui] private QelText textTier_, textPropPercent_;
    [Ui] private List<Image> imgYellowStars_;
    [Ui] private Image shine_;
    [Ui] private ToggleBG toggleIsOpen_;

    private int index_;

    Box ILook.Look()
    {
        var line = Strip(
                Heading(out textTier_).Edged(),
                SummonWidgets.Stars(out imgYellowStars_, 24),
                Space(),
                Heading(out textPropPercent_).Tint(Theme.Gold).Edged(),
                uPercent_Popup_Medium_Slot.Fold(out toggleIsOpen_)
            )
            .OnClick(OnClick)
            .Height(56)
            .Covered(Layers().On("dyed").As(out shine_));
        shine_.Transform.SetAsFirstSibling();
        return line;
    }

    /// <summary>Whole percentages have no decimals, others two.</summary>
    public static string Percent(float probability)
    {
        int parts = (int)MathF.Round(probability * 10000);
        return string.Format(parts % 100 == 0 ? "{0:F0} %" : "{0:F2} %", parts / 100.0);
    }

    public void Init(ListGroupType groupType, int group, float probability, bool isOpen)
    {
        var key = new HeroTierKey();
        key.SetKey(index_ = group);
        textTier_.text = groupType switch
        {
            ListGroupType.Equip => $"[{string.Format(Texts.Stars.zorSystemString(), group)}]",
            ListGroupType.Hero when key is { Tier: AwakeningTier, SubType: (sbyte)SubType.Awake } => ItemHelper.GetSubTypeText(key.SubType),
            ListGroupType.Hero => $"[{ItemHelper.GetItemTierText(key.Tier)}]",
            _ => "",
        };
        // Of pieces only the stars tell how rare they are.
        var colour = groupType == ListGroupType.Hero ? Qel.Helpers.HeroHelper.GetHeroTierColor(key.Tier) : Theme.Gold;
        (shine_.Color, textTier_.Color) = (colour, Theme.Cream);
        imgYellowStars_.ShowCount(groupType == ListGroupType.Equip ? group : 0);
        textPropPercent_.text = Percent(probability);
        toggleIsOpen_.OnToggle(isOpen);
    }

    public void OnClick() => PercentPopup_Slot.BroadCast(PercentPopup_Slot.SlotLevel.Small, index_, !toggleIsOpen_.IsOn);
}

/// <summary>The line of one hero or thing.</summary>
[Template("uis/kor/lobby/percent_popup_unit_slot")]
public class uPercent_Popup_Unit_Slot : QelScenelet, ILook
{
    [Ui] private Transform transIcon_;
    [Ui] private QelText textType_, textName_, textPropPercent_;

    private uItemCard? iconSlot_;
    private ListGroupType groupType_;
    private int index_;

    Box ILook.Look() =>
        SlipLooks.Slip(
                Card(out transIcon_, 80),
                Column(Label(out textType_).Tint(Theme.Muted), Heading(out textName_).Tint(Theme.Cream)).Flush().Hug(),
                Space(),
                Heading(out textPropPercent_).Tint(Theme.Cream)
            )
            .Pad(16, 0)
            .Height(88);

    // A tenth of a hundredth is a little less than a thousandth once it has been multiplied.
    private const double Inexact = 1e-6;

    /// <summary>Cut off after four decimals, so that it never promises more than is true.</summary>
    public static string Percent(float probability) => $"{Math.Truncate(probability * (1 + Inexact) * 1_000_000) / 10_000:F4} %";

    public void Init(ListGroupType groupType, Qel.Objects.RandomBoxReward reward)
    {
        int index = reward.TableIndex;
        (groupType_, index_, textPropPercent_.text) = (groupType, index, Percent(reward.probability));
        if (iconSlot_ == null) iconSlot_ = uItemCard.CreateUI(transIcon_, uItemCard.Size.Small);
        if (groupType == ListGroupType.Hero)
            InitHero(UnitTable.GetData(index), RandomBoxGroupTable.GetData(reward.RandomBoxGroupTableIndex).Star);
        else InitEquipOrItem(ItemTable.GetData(index));
        iconSlot_!.onClick_ = OnIconClick;
    }

    /// <summary>With the stars that the hero comes with.</summary>
    private void InitHero(UnitTable unit, int givenStars)
    {
        uItemCardFunc.InitHero(iconSlot_!, unitIndex: unit.Index, applyMaxStar: true);
        iconSlot_!.SetStars(HeroRules.StartingEvolve(unit, givenStars));
        textType_.text = $"[{UnitSkinTable.GetData(unit.Skin).Title.zorLevelString()}]";
        textName_.SetLevelString(unit.Name);
    }

    private void InitEquipOrItem(ItemTable item)
    {
        iconSlot_!.ShowThing(item, 0);
        iconSlot_!.SetSeal(false);
        iconSlot_.SetEquipOptionType(OptionType.None);
        textType_.text =
            ItemRules.IsSlot(item.eSubType) && ItemRules.EquipRowOf(item) is { } piece
                ? $"[{ItemHelper.GetItemTierText(piece.ItemTier)}]"
                : "";
        textName_.SetLevelString(item.ItemName);
    }

    private void OnIconClick()
    {
        if (groupType_ == ListGroupType.Hero)
            uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.UnitInfo, index_), false);
        else
            ItemHelper.OnItemTooltip(index_, true);
    }
}
