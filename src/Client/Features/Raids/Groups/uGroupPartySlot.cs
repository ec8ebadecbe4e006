/*
 * Draws one deck as a strip with its name, power and hero cards, and for the player's own decks
 * also line skills, mastery and spirit. The SetParty overloads accept an own party, a grand arena
 * party or a world raid deck; the last two share Show. Each starts from SetEmpty, because a strip
 * is reused, and then fills in what its source knows. The hero slots take an id, a Hero or a
 * HeroBrief, and remember which they were given, so that a click opens the matching tooltip.
 */
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;
using Hero = Qel.Objects.Hero;
using Party = Qel.Objects.Party;

/// <summary>One deck. Line skills, mastery and spirit are known only of the player's own.</summary>
public class uGroupPartySlot : QelUIScenelet, ILook
{
    /// <summary>
    /// Deck names are consecutive texts counted from here: deck 0 takes 11083 and deck 2 takes
    /// 11085.
    /// </summary>
    private const int FirstNameText = 11083;

    [Ui] private QelText name_, battlePower_, masterySkill_;
    [Ui] private List<Image> formationStatusIcons_;
    [Ui] private List<uGroupPartyHeroSlot> heroSlot_;
    [Ui] private uSpiritInfos_SpiritSlot spiritSlot_;
    [Ui] private SceneObject formation_;
    [Ui] private LineFigure leader_;

    Box ILook.Look()
    {
        var lines = Several(
            out formationStatusIcons_,
            PartyRules.Lines.Count,
            static (out icon, _) => Picture(out icon, size: 26).Hidden()
        );
        var strip = Strip(
            Column(
                Value(out name_).Tint(Theme.Gold),
                Row(Picture("sword", 24), Value(out battlePower_)).Tight(),
                Row(Row(lines).Tight().Hug().As(out formation_).Hidden(), Note(out masterySkill_)).Tight()).Tight().Left().Width(176),
            Row(Several(out heroSlot_, GameConsts.MaxPartyMembers)).Tight().Right().Grow(),
            Widget(out spiritSlot_).Hidden()).WithFigure(out leader_, 110);
        leader_.SceneObject.SetActive(false);
        // Without a leader the strip keeps only its basic left padding of 14.
        RoomForLeader(strip.Element, 0);
        return strip;
    }

    /// <summary>The first of its heroes stands at the left, where the window has room for him.</summary>
    public void ShowLeader(IEnumerable<HeroBrief?>? heroes)
    {
        // Empty places at the front are passed over; with no hero at all the figure is given skin
        // 0. The room is made in either case, so the strips stay aligned.
        leader_.Show(heroes?.FirstOrDefault(static hero => hero?.HeroId > 0) is { } first ? UnitTable.GetData(first.Unit).Skin : 0);
        RoomForLeader(SceneObject, LineFigure.Width);
    }

    private static void RoomForLeader(SceneObject strip, float width)
    {
        var around = strip.GetComponentInChildren<RowLayout>(includeInactive: true)!;
        // The left padding is set from the fixed 14 and not added to, so repeated calls do not
        // push the content further. The other sides keep their values.
        around.Padding = around.Padding with { Left = 14 + width };
    }

    public void SetParty(Party? party, int deck)
    {
        // Runs before the null check, so a missing party shows its deck name and nothing left over
        // from the previous one.
        SetEmpty();
        name_.SetSystemString(FirstNameText + deck);
        if (party is null) return;
        // Empty ids are dropped before pairing, so heroes close up: 7, 0, 9 fill the first two
        // cards, and the rest stay hidden by SetEmpty.
        foreach (var (card, id) in heroSlot_.Zip(party.HeroList().Where(static id => id > 0))) card.InitHero(id);
        battlePower_.text = Utill.GetNumericString((int)party.BattlePoint);
        // The tests run from left to right, so the spirit slot is filled only outside the world
        // raid and for a positive spirit. Its own Init has the last word on whether it is shown.
        spiritSlot_.SceneObject.SetActive(
            Dungeon.instance.BattleDungeonType != DungeonType.WorldRaid && party.Spirit > 0 && spiritSlot_.Init(party.Spirit)
        );
        formation_.SetActive(true);
        masterySkill_.SceneObject.SetActive(true);
        foreach (var (icon, line) in formationStatusIcons_.Zip(PartyRules.Lines))
        {
            // The skill comes from the player's current line skills in BattleArray and not from
            // the party, which is why only an own deck can show it. The status type of its first
            // hit picks the icon.
            if (
                SkillHelper.GetSkillHitTable(SkillTable.GetData(Qel.Logics.BattleArray.instance.GetApplySkillIndex(line)).SkillHit01)
                is not { } hit
            )
                continue;
            icon.SceneObject.SetActive(true);
            icon.Sprite = CommonSprites.GetFormationSkillImage(line, hit.eStatusType);
        }
        // No preset gives an empty text, a named one its own name as plain text, and one without a
        // name the general preset text.
        masterySkill_.text = Qel.Logics.Mastery.instance.GetSelectMasteryInfo(party.MasteryPreset) switch
        {
            null => "",
            { Name.Length: > 0 } preset => preset.Name.AsPlain(),
            _ => Texts.Preset.zorLevelString(),
        };
    }

    /// <summary>
    /// A missing party becomes five empty heroes, which Show filters out, and a null power, which
    /// leaves the power blank.
    /// </summary>
    public void SetParty(GrandArenaPartyInfo? party, int deck) =>
        Show(deck, [party?.Hero1, party?.Hero2, party?.Hero3, party?.Hero4, party?.Hero5], party?.BattlePower);

    public void SetParty(WorldRaidDeckInfo? party, int deck) => Show(deck, party?.PartyList ?? [], party?.BattlePower);

    public void SetEmpty()
    {
        // Whole cards are hidden here, and InitHero brings back those that are used.
        heroSlot_.ForEach(static card => card.SceneObject.SetActive(false));
        spiritSlot_.SceneObject.SetActive(false);
        battlePower_.text = "";
        formation_.SetActive(false);
        masterySkill_.SceneObject.SetActive(false);
    }

    private void Show(int deck, IEnumerable<HeroBrief?> heroes, int? power)
    {
        SetEmpty();
        name_.SetSystemString(FirstNameText + deck);
        foreach (var (card, hero) in heroSlot_.Zip(heroes.Where(static hero => hero?.HeroId > 0))) card.InitHero(hero);
        // Null means the power is unknown and stays blank; a real 0 is written.
        if (power is not null) battlePower_.text = Utill.GetNumericString(power.Value);
    }
}

/// <summary>A hero of a deck; of a hidden one only the mark is seen.</summary>
public partial class uGroupPartyHeroSlot : QelUIScenelet, ILook
{
    private const float Size = 92;

    [Ui] private Transform slotTrans_;
    [Ui] private SceneObject cashHiddenSlot_, freeHiddenSlot_;

    private uItemCard? itemSlot_;
    private HeroBrief? hero_;
    private long heroId_;

    public uItemCard ItemCard
    {
        get
        {
            // The card is made on first use and then kept, so the click handler is attached just
            // once.
            if (itemSlot_ == null) (itemSlot_ = uItemCard.CreateUI(slotTrans_, uItemCard.Size.Small)!).onClick_ = OnClick;
            return itemSlot_;
        }
    }

    Box ILook.Look() => Layers(
        Card(out slotTrans_, Size),
        Row(Picture("help", 48)).On("inset").Center().Hidden().As(out freeHiddenSlot_),
        Row(Picture("lock", 48)).On("inset").Center().Hidden().As(out cashHiddenSlot_)).Size(Size);

    public void InitHero(long heroId)
    {
        if (!ShowIfAny(heroId)) return;
        uItemCardFunc.InitHero(ItemCard, heroId, false);
        // Only a hero the player owns can be found by id, so any other gets no event tag here.
        if (Qel.Logics.Hero.instance.GetHero(heroId) is { } own) SetEventTag(own.HeroUnit);
    }

    public void InitHero(Hero? hero)
    {
        // A missing hero counts as id 0 and returns here, which is what makes the null-forgiving
        // uses below hold.
        if (!ShowIfAny(hero?.HeroId ?? 0)) return;
        uItemCardFunc.InitHero(ItemCard, hero!, false);
        SetEventTag(hero!.HeroUnit);
    }

    public void InitHero(HeroBrief? heroBrief)
    {
        InitHero(Hero.MakeHero(heroBrief));
        // Must come after InitHero, whose ShowIfAny clears hero_. Set earlier it would be lost,
        // and the tooltip would look the hero up by id alone.
        hero_ = heroBrief;
    }

    public void Init(HeroBrief? hero, List<long>? hiddenHeroes, List<long>? paidHiddenHero)
    {
        if (!ShowIfAny(hero?.HeroId ?? 0)) return;
        // ShowIfAny has just stored heroId_, which both lists are searched for. A missing list
        // hides nobody.
        bool free = hiddenHeroes?.Contains(heroId_) == true, paid = paidHiddenHero?.Contains(heroId_) == true;
        freeHiddenSlot_.SetActive(free);
        cashHiddenSlot_.SetActive(paid);
        ItemCard.SceneObject.SetActive(!free && !paid);
        // A hidden hero keeps hero_ null and gets no picture or event tag; only the mark covers
        // the place.
        if (free || paid) return;
        uItemCardFunc.InitHero(ItemCard, hero_ = hero);
        SetEventTag(hero!.Unit);
    }

    public void OnClick()
    {
        const uTooltipPopup.eTooltipContentsType Unit = uTooltipPopup.eTooltipContentsType.UnitInfo;
        uTooltipPopup.OpenUI(
            hero_ is null ? uTooltipPopup.MakeTooltipPopupData(Unit, heroId_) : uTooltipPopup.MakeTooltipPopupData(Unit, hero_),
            false
        );
    }

    /// <summary>
    /// Forgets the former hero even when the new id is empty, so a reused slot cannot open the old
    /// tooltip. An id of 0 or less hides the whole slot.
    /// </summary>
    private bool ShowIfAny(long id)
    {
        (heroId_, hero_) = (id, null);
        SceneObject.SetActive(id > 0);
        return id > 0;
    }

    private void SetEventTag(int unit) => ItemCard.SetEventHeroTag(Qel.Logics.Event.instance.IsEventHeroBuff(unit, false));
}
