/*
 * Holds the heroes the player lines up for the war and trades them with the server. The phase
 * steers which party is meant: the one defence party while pairing, the attack list in the battle,
 * and none otherwise. Fetched answers overwrite the local parties, and save requests read them
 * when they are built, so fetch before editing: a later answer replaces unsaved changes. A save's
 * callback tells that the request is over, not that it was granted.
 */
using System.Collections;
using Halvex;
using Qel.Shared;
using PartyKind = Qel.View.Action.Formation.FormationInfo.PartyKind;

namespace Qel.Logics;

// The player's own parties: one that defends, formed before the battle, and three that attack, formed during it.
public partial class GuildWar
{
    /// <summary>
    /// Names the kind of party that already holds a hero of the same unit; None means no clash.
    /// </summary>
    public enum ExistGuildWarPartyType { None, Defence, Attack }

    public const int MaxAttackPartyCount = WarRules.AttackParties, EmptyPartyText = Texts.EveryPartyNeedsHero;

    /// <summary>
    /// The list object stays the same and is only cleared and refilled, so whoever holds it sees
    /// the parties of a later fetch.
    /// </summary>
    private readonly List<Objects.Party> attackParty = [];
    private Objects.Party? defenceParty;

    public static Objects.Party MyDefenceParty => instance.defenceParty ??= Objects.Party.Pop();
    public static List<Objects.Party> MyAttackParty => instance.attackParty;

    private static bool IsPairing => WarState is MemberPairing or LeaderPairing;

    /// <summary>
    /// In the battle this hands out the live list, not a copy.
    /// </summary>
    public static List<Objects.Party> GetMyParties() => IsPairing ? [MyDefenceParty] : IsWarTime ? MyAttackParty : [];

    /// <summary>
    /// In the battle missing slots are filled up on demand: with an empty list, slot 2 adds three
    /// parties and returns the last. While pairing the slot is ignored. In any other phase the
    /// caller gets a fresh party that is kept nowhere, so changes to it are lost.
    /// </summary>
    public static Objects.Party GetMyParty(int slotindex)
    {
        if (!IsWarTime) return IsPairing ? MyDefenceParty : Objects.Party.Pop();
        while (MyAttackParty.Count <= slotindex) MyAttackParty.Add(Objects.Party.Pop());
        return MyAttackParty[slotindex];
    }

    /// <summary>The heroes who may not attack.</summary>
    public static List<Objects.Hero?> ExcludeDefensePartySet() => IsWarTime ? [.. HeroesOf([MyDefenceParty])] : [];

    /// <summary>True when no party of this phase is empty.</summary>
    public static bool CheckEmptyParty(bool isNotify)
    {
        // The battle also asks for the full number of parties, since a list that was never fetched
        // is empty and would pass the first test. In a phase without parties the answer is true.
        bool ready = !GetMyParties().Exists(static party => party.IsEmpty) && (!IsWarTime || MyAttackParty.Count >= MaxAttackPartyCount);
        if (!ready && isNotify) Dialog.Note(EmptyPartyText);
        return ready;
    }

    /// <summary>The parties of a war that the player takes no part in are only kept for the next.</summary>
    public static bool IsExistGuildWarParty(long heroId) =>
        IsAttend && (MyDefenceParty.IsExistMember(heroId) || Objects.Party.IsMemberOfAny(MyAttackParty, heroId));

    /// <summary>Whether the other kind of party has a hero of the same unit.</summary>
    public static ExistGuildWarPartyType IsExistGuildWarParty(PartyKind partyKind, long heroId, bool isShowNoti)
    {
        // Each kind is checked only against the other. A defender found among the attackers
        // returns Attack without a notice; only the attack case can show one. Any other kind of
        // party ends in None.
        if (partyKind == PartyKind.GuildWar_Defence && Clashes(MyAttackParty)) return ExistGuildWarPartyType.Attack;
        if (partyKind != PartyKind.GuildWar_Attack || !Clashes([MyDefenceParty])) return ExistGuildWarPartyType.None;
        if (isShowNoti) Dialog.Note(Texts.DefendsAlready);
        return ExistGuildWarPartyType.Defence;

        bool Clashes(List<Objects.Party> parties) => Party.instance.IsExistSameHeroUnitNoGroup(HeroesOf(parties), heroId);
    }

    public static void GetDefencePartyList(Action? successCallback_, long userID, long guildID) =>
        Start(task => ReqGetDefencePartyList(task, userID, guildID, successCallback_));

    /// <summary>Anybody's defence, to be looked at. Calls back only when it has come.</summary>
    public static void GetDefenceTargetUserPartyList(Action<List<GuildWarPartyInfo>> callback_, long userID, long guildID) =>
        Start(task => ReqGetDefenceTargetPartyList(task, userID, guildID, callback_, null));

    public static void GetAttackPartyList(Action? success_) =>
        Start(task => ReqGetAttackPartyList(task, success_));

    public static void SaveMyParty(int idx, Action? success)
    {
        // With an empty party the player gets the notice, nothing is sent, and the callback still
        // runs so that the caller can go on.
        if (CheckEmptyParty(true)) Save(idx, success);
        else success?.Invoke();
    }

    public static IEnumerator SaveMyParties(Action? success)
    {
        // A count of 0 skips the loop, so an empty party leads to the notice and straight to the
        // callback.
        int count = CheckEmptyParty(true) ? GetMyParties().Count : 0;
        for (int i = 0; i < count; i++)
        {
            // Declared inside the loop so that each save has its own flag. The flag is set after a
            // refusal too, so the wait ends and the next party gets its turn.
            bool saved = false;
            Save(i, () => saved = true);
            while (!saved) yield return null;
        }
        success?.Invoke();
    }

    /// <summary>Takes heroes of that hero's unit out of the attack parties on the server; the caller fetches them anew.</summary>
    public static IEnumerator ReqRemoveAttackParty(long heroId)
    {
        int? unit = Hero.instance.GetHero(heroId)?.HeroUnit;
        // Walks over a copied list, because a fetch during the waits below may change
        // MyAttackParty, and that would break a running enumeration.
        foreach (var (index, party) in MyAttackParty.Index().ToList())
        {
            // Matching heroes become 0 instead of being dropped, so the others keep their places:
            // 11, 12, 13 with 12 of that unit becomes 11, 0, 13. The local party isn't written to.
            var others = party.HeroPartyList().ConvertAll(id => Hero.instance.GetHero(id)?.HeroUnit == unit ? 0 : id);
            if (others.SequenceEqual(party.HeroPartyList())) continue;
            bool saved = false;
            Start(task => ReqSaveAttackParty(task, index, others, () => saved = true));
            while (!saved) yield return null;
        }
    }

    /// <summary>
    /// Heroes are looked up only while the result is being read, and the result may hold nulls.
    /// </summary>
    private static IEnumerable<Objects.Hero?> HeroesOf(List<Objects.Party> parties) =>
        parties.SelectMany(static party => party.HeroList()).Select(Hero.instance.GetHero);

    /// <summary>
    /// The phase at the time of the call picks the request, and the defence ignores the index.
    /// Another phase, or an index outside the attack slots, sends nothing but must still call back,
    /// or SaveMyParties would wait forever.
    /// </summary>
    private static void Save(int index, Action? done)
    {
        if (IsPairing)
            Start(task => ReqSaveDefenceParty(task, done));
        else if (IsWarTime && index is >= 0 and < MaxAttackPartyCount)
            Start(task => ReqSaveAttackParty(task, index, MyAttackParty[index].HeroPartyList(), done));
        else
            done?.Invoke();
    }

    private static IEnumerator ReqGetDefencePartyList(Coroutine task, long userID, long guildID, Action? successBack_) =>
        ReqGetDefenceTargetPartyList(task, userID, guildID, static parties =>
        {
            // Starting from a fresh party makes an answer without parties leave the defence empty
            // instead of old. If several come, the last one counts.
            instance.defenceParty = Objects.Party.Pop();
            if (parties is [.., var last]) MyDefenceParty.Set(last);
        }, _ => successBack_?.Invoke());

    /// <summary>
    /// Only hands the list on, with null turned into an empty list. The player's own defence
    /// changes solely through the take action of ReqGetDefencePartyList.
    /// </summary>
    private static IEnumerator ReqGetDefenceTargetPartyList(
        Coroutine task,
        long userID,
        long guildID,
        Action<List<GuildWarPartyInfo>> take,
        Action<bool>? then
    ) =>
        Ask<GuildWarDefensePartyListSelectResp>(
            task,
            new GuildWarDefensePartySelectReq { TargetGuildId = guildID, TargetUserId = userID },
            answer => take(answer.PartyList ?? []),
            then
        );

    private static IEnumerator ReqGetAttackPartyList(Coroutine task, Action? done) =>
        Ask<GuildWarAttackPartySelectResp>(
            task,
            new GuildWarAttackPartySelectReq(),
            static answer =>
            {
                MyAttackParty.Clear();
                // Ends with exactly MaxAttackPartyCount parties whatever was sent: if the server
                // knows only one, slot 0 is set and the rest stay empty, which CheckEmptyParty
                // then reports.
                for (int i = 0; i < MaxAttackPartyCount; i++)
                {
                    MyAttackParty.Add(Objects.Party.Pop());
                    if (answer.PartyList?.ElementAtOrDefault(i) is { } saved)
                        MyAttackParty[i].Set(saved);
                }
            },
            _ => done?.Invoke()
        );

    private static IEnumerator ReqSaveDefenceParty(Coroutine task, Action? done) =>
        Ask<GuildWarDefensePartySaveResp>(
            task,
            new GuildWarDefensePartySaveReq
            {
                PartyInfo = new()
                {
                    Heroes = MyDefenceParty.HeroPartyList(),
                    SpiritId = MyDefenceParty.Spirit,
                    MasterySlotNum = (byte)MyDefenceParty.MasteryPreset,
                },
            },
            null,
            _ => done?.Invoke(),
            spinner: false
        );

    /// <summary>
    /// The heroes are an argument so that ReqRemoveAttackParty can send a changed line-up, while
    /// spirit and mastery still come from the local slot. That slot must therefore exist in
    /// MyAttackParty.
    /// </summary>
    private static IEnumerator ReqSaveAttackParty(Coroutine task, int saveIdx, List<long> heroes, Action? done) =>
        Ask<GuildWarAttackPartySaveResp>(
            task,
            new GuildWarAttackPartySaveReq
            {
                Index = (byte)saveIdx,
                Heroes = heroes,
                SpiritId = MyAttackParty[saveIdx].Spirit,
                Mastery = (byte)MyAttackParty[saveIdx].MasteryPreset,
            },
            null,
            _ => done?.Invoke(),
            static refusal =>
            {
                // This refusal gets a message of its own; done runs afterwards all the same.
                if (refusal.ResultCode == ResultCode.InternalError4)
                    Dialog.Tell(Texts.DefendsAlready, title: "");
            },
            spinner: false
        );
}
