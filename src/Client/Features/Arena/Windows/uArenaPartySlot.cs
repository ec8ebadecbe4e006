/*
 * Shows a whole deck as a line of hero cards with its battle power. The base class fills these
 * from either an own party or another player's deck data, and its subclasses lay out the fields in
 * their Look and add what belongs to them. A Look must therefore assign battlePower_ and heroSlot_
 * before SetParty is called. The opponent's deck gets smaller cards on a red ground, while the row
 * for a team also has parts that only the player's own deck can fill.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>A deck: its power and its heroes.</summary>
public abstract class uArenaPartySlot : QelUIScenelet
{
    [Ui] protected QelText battlePower_;
    [Ui] protected List<uArenaPartyHeroSlot> heroSlot_;

    public virtual void SetParty(Qel.Objects.Party party)
    {
        uArenaPartyHeroSlot.ShowOwn(heroSlot_, party.HeroList());
        battlePower_.text = Utill.GetNumericString((int)party.BattlePoint);
    }

    /// <summary>
    /// Takes a missing deck too: the places stay empty and the power reads 0. The hidden lists
    /// cover the whole team, and each card looks for its own hero in them.
    /// </summary>
    public virtual void SetParty(GrandArenaPartyInfo? party, List<long>? hiddenHeroes, List<long>? hiddenHeroesPaid)
    {
        uArenaPartyHeroSlot.ShowOthers(heroSlot_, party, hiddenHeroes, hiddenHeroesPaid);
        battlePower_.text = Utill.GetNumericString(party?.BattlePower ?? 0);
    }
}

/// <summary>The opponent's deck under his name.</summary>
public class OpponentDeck : uArenaPartySlot, ILook
{
    [Ui] private QelText targetUserName_, partyName_;

    /// <summary>The ground of opponents: red, so that nobody takes them for heroes to choose from.</summary>
    private static readonly Color hostile = Color.Hex("8E3450");

    Box ILook.Look() => Column(
        Row(
                Label(out targetUserName_),
                Label(out partyName_).Tint(Theme.Gold),
                Space(),
                Picture("sword", 22),
                Label(out battlePower_)
            )
            .Tight(),
        Row(uArenaPartyHeroSlot.Line<OpponentHeroSlot>(out heroSlot_)).Center()).Gap(5).On("dyed").Tint(hostile).Pad(14, 6);

    /// <summary>
    /// Names are set apart from SetParty, since the deck data holds no owner's name.
    /// </summary>
    public void SetNames(string owner, string deck) => (targetUserName_.text, partyName_.text) = (owner, deck);
}

/// <summary>A hero there; his card leaves room for the player's own.</summary>
public class OpponentHeroSlot : uArenaPartyHeroSlot
{
    /// <summary>
    /// The line's sockets shrink along with the card, because they are sized by this value and not
    /// by Size.
    /// </summary>
    protected override float Side => 66;
}

/// <summary>A deck of a team with its name; the player's own also with spirit, line skills and mastery.</summary>
public class ArenaDeckRow : uArenaPartySlot, ILook
{
    private static readonly Color vacant = Color.Hex("B98A52") with { A = 0.5f };

    /// <summary>
    /// The parts from masterySkill_ to spiritGrid_ are filled for an own party alone; name_ serves
    /// both kinds.
    /// </summary>
    [Ui] private QelText name_, masterySkill_;
    [Ui] private List<Image> formationStatusIcons_;
    [Ui] private uSpiritInfos_SpiritSlot spiritSlot_;
    [Ui] private SceneObject skills_, spiritGrid_;

    Box ILook.Look() => Strip(
        Column(
            Value(out name_).Tint(Theme.Gold),
            Row(Picture("sword", 24), Heading(out battlePower_).Tint(Theme.Cream)).Tight(),
            Row([
                    .. Several(out formationStatusIcons_, PartyRules.Lines.Count, static (out icon, _) => Picture(out icon, size: 24)),
                    Note(out masterySkill_),
                ])
                .Tight()
                .As(out skills_)).Flush().Left().Grow(),
        uArenaPartyHeroSlot.Line(out heroSlot_),
        Layers(
                Row(Picture("egg", 40).Tint(vacant)).Center().Grow().On("inset"),
                Widget(out spiritSlot_).Hidden())
            .Size(80)
            .As(out spiritGrid_)).Pad(14, 4).Height(92);

    /// <summary>
    /// Counts decks from 0. The deck names have consecutive text numbers, so deck 2 takes
    /// FirstDeckText + 2.
    /// </summary>
    public void SetName(int deck) => name_.SetSystemString(uBattleEntry_PartySelectorSlot.FirstDeckText + deck);

    public override void SetParty(Qel.Objects.Party party)
    {
        base.SetParty(party);
        ShowOwnParts(true);
        // Without a spirit the slot is hidden, and the pale egg beneath it shows through.
        if (spiritSlot_.ShowIf(party.Spirit > 0)) spiritSlot_.Init(party.Spirit);
        foreach (var (icon, line) in formationStatusIcons_.Zip(PartyRules.Lines))
        {
            // A line without a skill table has its icon hidden, not left with the picture of the
            // party shown before.
            var hit = Qel.Helpers.SkillHelper.GetFormationSkillHitTable(line);
            if (icon.ShowIf(hit is not null)) icon.Sprite = CommonSprites.GetFormationSkillImage(line, hit!.eStatusType);
        }
        // Without a selected mastery the text disappears; a mastery whose name is null or empty is
        // called by the general word for a preset.
        var mastery = Mastery.instance.GetSelectMasteryInfo(party.MasteryPreset);
        if (masterySkill_.ShowIf(mastery is not null))
            masterySkill_.text = mastery!.Name is { Length: > 0 } name ? name.AsPlain() : Texts.Preset.zorLevelString();
    }

    public override void SetParty(GrandArenaPartyInfo? party, List<long>? hiddenHeroes, List<long>? hiddenHeroesPaid)
    {
        base.SetParty(party, hiddenHeroes, hiddenHeroesPaid);
        ShowOwnParts(false);
    }

    /// <summary>
    /// Both SetParty overloads call this, since one row may show an own deck first and another's
    /// later. The containers are switched whole, so the icons and the spirit inside keep their own
    /// state.
    /// </summary>
    private void ShowOwnParts(bool shown)
    {
        skills_.SetActive(shown);
        spiritGrid_.SetActive(shown);
    }
}
