/*
 * Checks and carries out the changes to the edited party: joining, moving, exchanging, swapping,
 * and filling or emptying it as a whole. A change usually runs through the rules of line and unit,
 * then through Admit, which may put a question first, and only then touches the party. After that
 * it is announced as a BattleEntry, on which the widgets redraw, and ModeClear ends the choice.
 * Because an answer can come later, the steps that wait for it work on captured values and not on
 * the current choice.
 */
using System.Collections;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using BattleEntry = QelNotify.Lobby.BattleEntry;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;
using WarParty = Qel.Logics.GuildWar.ExistGuildWarPartyType;

/// <remarks>Every change is checked first, so that the server never has to refuse the party. A refusal tells the player why.</remarks>
public partial class uBattleEntry_Formation
{
    private const int PartyFullText = 3034, SameUnitText = 3732, WrongLineText = 11513, SpiritTakenText = 60110004;
    private const int LeaveAttackQuestion = 11480;
    private const int EmptiedText = 11249, NothingToEmptyText = 11250, FilledText = 60060023;

    /// <summary>Takes a member out; anybody else joins on the line that suits him.</summary>
    public void OnSelectHeroSlot(long heroId)
    {
        if (Edited is not { } party) return;
        if (party.IsExistMember(heroId))
        {
            party.RemoveHero(heroId);
            BattleEntry.OnRemovePartyHeroSlot(heroId);
            ModeClear();
        }
        else if (HeroOf(heroId) is { } hero)
        {
            // Only while the battle runs does a place in the defence party keep a hero out here.
            bool defends =
                dungeonType_ == DungeonType.GuildWar
                && GuildWar.WarState == GuildWar.Battle
                && GuildWar.MyDefenceParty?.IsExistMember(heroId) == true;
            // With a cap of 3 and three heroes on the best line, the other line is taken. Whether
            // that one has room is left to CheckFormation.
            var (best, other) = PartyRules.LinesOf(hero.BattleType);
            if (!Refuses(defends, Texts.DefendsAlready))
                OnBatchHeroSlot(heroId, party.HeroesOn(best).Count < PartyRules.LineCap(best) ? best : other, isPartyHero: false);
        }
    }

    /// <summary>Puts a hero on a line: a member who moves there, or a newcomer.</summary>
    public void OnBatchHeroSlot(long heroId, BattleArrayLine formation, bool isPartyHero)
    {
        if (Edited is not { } party || HeroOf(heroId) is not { } hero) return;
        // A member who moves skips both checks: he adds nobody to the count, and the unit check
        // would find himself.
        if (!isPartyHero && (Refuses(party.HeroCount >= GameConsts.MaxPartyMembers, PartyFullText) || CheckSameUnit(heroId))) return;
        // No step for a refusal is needed, since nothing has been changed by then. The choice is
        // cleared at once, even while a question is still open.
        if (!CheckFormation(party, hero, formation) || !Admit(hero, isPartyHero, Place, declined: null)) return;
        ModeClear();

        void Place()
        {
            // The free slot is looked up when the hero really joins, not when the question is put,
            // so it fits the party as it is then.
            party.ChangeFormation(heroId, party.GetPartyEmptyIndex(formation));
            BattleEntry.OnAddPartyHeroSlot(heroId);
        }
    }

    private static bool CheckFormation(Qel.Objects.Party party, Hero hero, BattleArrayLine line)
    {
        // The counts are ordered by line from the front, so Front reads index 0 and the line
        // behind it index 1. The last test below makes sure that the line has a slot left for
        // GetPartyEmptyIndex to find.
        int count = party.GetHeroesCount()[line - BattleArrayLine.Front];
        return !Refuses(!PartyRules.MayStand(hero.BattleType, line), WrongLineText)
            && !HeroHelper.CheckFullFormationCount(line, count)
            && count < PartyRules.SlotsInLine;
    }

    /// <summary>True when the party, or in a team any deck, has the hero's unit or another form of it. Whoever is about to leave counts
    /// too.</summary>
    private bool CheckSameUnit(long heroId)
    {
        // In a team the heroes of all decks are compared, otherwise those of the edited preset.
        var members = Party.TeamOf(dungeonType_)?.Parties.SelectMany(static deck => deck.HeroList()).Select(HeroOf)
            ?? Party.instance.GetPartyHeroObjects(dungeonType_, presetIndex_);
        return Refuses(Party.instance.IsExistSameHeroUnit(members, heroId), SameUnitText);
    }

    /// <summary>The chosen member makes room for the chosen hero of the list.</summary>
    public void OnChangeHeroSlot()
    {
        // Kept in a local, because Exchange may run after a question and still has to name the
        // member who leaves.
        long member = PartySelectId;
        // The newcomer takes over the member's slot, so he must suit that line, but no count is
        // checked. Any failure returns to the first choice; while a question is open both ids stay
        // set until it is answered.
        if (Edited is not { } party || HeroOf(InvenSelectId) is not { } hero || HeroOf(member) is null
            || Refuses(!PartyRules.MayStand(hero.BattleType, LineOf(member)), WrongLineText) || CheckSameUnit(hero.HeroId)
            || !Admit(hero, isMember: false, Exchange, KeepFirstChoice)) KeepFirstChoice();

        void Exchange()
        {
            party.ChangeHero(member, hero.HeroId);
            BattleEntry.OnChangedPartyMember(hero.HeroId, member);
            ModeClear();
        }
    }

    /// <summary>Lets a hero in, after a question where he is sealed or attacks in a guild war. False when he may not join at all.</summary>
    private bool Admit(Hero hero, bool isMember, Action join, Action? declined)
    {
        // Members are not looked up, since they already belong to the party.
        var atWar =
            dungeonType_ == DungeonType.GuildWar && !isMember
                ? GuildWar.IsExistGuildWarParty(partyKind_, hero.HeroId, true)
                : WarParty.None;
        if (atWar == WarParty.Defence) return false;
        if (hero.Seal)
            Ask(PopupType.Confirm, Texts.UnsealToSellQuestion, () => Qel.Logics.Hero.instance.RequestHeroUnSeal(hero.HeroId, join));
        else if (atWar == WarParty.Attack)
            Ask(PopupType.ConfirmMulti, LeaveAttackQuestion, () => StartTask(LeaveAttackParty(hero.HeroId, join)));
        else
            join();
        // True means that he has joined or that a question is pending, so callers must not take
        // him for a member yet.
        return true;

        void Ask(PopupType type, int question, Action yes) =>
            uPopupCommon.OpenUI(type, question, agreed => (agreed ? yes : declined)?.Invoke());
    }

    private static IEnumerator LeaveAttackParty(long heroId, Action then)
    {
        // The hero has to be out of the attack party first. The list is then fetched again, and
        // the joining is handed on as its callback.
        yield return GuildWar.ReqRemoveAttackParty(heroId);
        GuildWar.GetAttackPartyList(then);
    }

    /// <summary>The chosen member and another one trade places.</summary>
    private void Swap(Hero other)
    {
        if (Edited is not { } party) return;
        var chosen = HeroOf(PartySelectId);
        // A spirit chosen first has no hero behind its id and cannot trade places with one.
        if (Refuses(chosen is null, HeroAndSpiritText)) return;
        // Each must suit the line of the other: if one stands in front and the other at the back,
        // the first needs the back and the second the front.
        if (
            Refuses(
                !PartyRules.MayStand(chosen!.BattleType, LineOf(other.HeroId))
                    || !PartyRules.MayStand(other.BattleType, LineOf(chosen.HeroId)),
                WrongLineText
            )
        )
            return;
        // One pass over the list exchanges both ids: with 5 chosen and 8 touched, [5, 0, 8]
        // becomes [8, 0, 5]. The number on each line stays the same, so no cap is checked.
        party.Set(party.HeroPartyList().ConvertAll(id => id == chosen.HeroId ? other.HeroId : id == other.HeroId ? chosen.HeroId : id));
        party.SetModified(true);
        BattleEntry.OnChangedPartyMember(chosen.HeroId, other.HeroId);
        ModeClear();
    }

    /// <summary>Takes the party's spirit away, or makes another one its spirit.</summary>
    public void OnSelectSpiritSlot(long spiritId)
    {
        if (Edited is not { } party) return;
        // The id 0 stands for no spirit. A new spirit simply overwrites the former one, as a party
        // holds one at a time.
        if (party.Spirit == spiritId)
        {
            party.SetSpirit(0);
            BattleEntry.OnRemovePartySpiritSlot(spiritId);
        }
        else if (SpiritOf(spiritId) is not { } spirit || Refuses(IsInOtherDeck(spirit), SpiritTakenText)) return;
        else
        {
            party.SetSpirit(spiritId);
            BattleEntry.OnAddPartySpiritSlot(spiritId);
        }
        ModeClear();
    }

    public void OnChangeSpiritSlot()
    {
        if (SpiritOf(PartySelectId) is not null && SpiritOf(InvenSelectId) is not null) OnSelectSpiritSlot(InvenSelectId);
        // After a success ModeClear has set Mode to None and this does nothing; after a refusal it
        // restores the first choice.
        KeepFirstChoice();
    }

    /// <summary>
    /// Units are compared rather than ids, so another spirit of the same unit counts as taken.
    /// Without a team there are no other decks and the result is false.
    /// </summary>
    private bool IsInOtherDeck(Qel.Objects.Spirit spirit) =>
        Party.TeamOf(dungeonType_)?.ExcludeIndexPartySpirits(presetIndex_).Exists(other => other?.SpiritUnit == spirit.SpiritUnit) == true;

    public void OnAutoAdd()
    {
        ModeClear();
        if (Edited is not { } party) return;
        // The first spirit in the sorted list that no other deck uses. It serves only a party
        // without one: spirit 12 stays, 0 becomes the one found, or remains 0 if none is free.
        var newest = SpiritHelper.SortSpiritByGain(Qel.Logics.Spirit.instance.SpiritList, true).Find(spirit => !IsInOtherDeck(spirit));
        Replace(
            party,
            Qel.Logics.Hero.instance.GetPartyAutoRegistHeroListOfBattlePoint(presetIndex_, partyKind_),
            party.Spirit != 0 ? party.Spirit : newest?.SpiritId ?? 0,
            FilledText
        );
    }

    public void OnAutoDelete()
    {
        ModeClear();
        // A party with only a spirit left still counts as something to empty.
        if (Edited is { } party && !Refuses(party is { IsEmpty: true, Spirit: 0 }, NothingToEmptyText))
            Replace(party, Qel.Objects.Party.EmptyParty, 0, EmptiedText);
    }

    private void Replace(Qel.Objects.Party party, List<long> heroes, long spirit, int toast)
    {
        party.Set(heroes);
        party.SetSpirit(spirit);
        // Announced as a selection of the same preset, so that the whole party is read again
        // instead of one slot.
        BattleEntry.OnSelectPartySet(presetIndex_);
        Dialog.Note(toast);
    }

    /// <summary>
    /// Hands the condition back so that checks can be chained; with short-circuiting, the first one
    /// that fails shows its note and the later ones are not run.
    /// </summary>
    private static bool Refuses(bool refused, int toast)
    {
        if (refused) Dialog.Note(toast);
        return refused;
    }
}
