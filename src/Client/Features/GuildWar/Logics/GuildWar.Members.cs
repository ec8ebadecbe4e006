/*
 * Keeps both sides of a guild war and opens the way into a battle. The server sends parties and
 * join records separately; Collect matches them by user id into MemberInfo objects, which the
 * lookups then search. As these objects copy their values, the lists are rebuilt after new data
 * has come, by GetAllDefenceParties or ReqNowOnBattleList. An attack passes IsBattleEnable and a
 * fresh look at who is being attacked before the opponent is requested, and the reply sets up the
 * battle's player. All of this state belongs to the one instance.
 */
using System.Collections;
using Halvex;
using Qel.Shared;

namespace Qel.Logics;

// Who stands where on both sides, and the way into a battle against one of them.
public partial class GuildWar
{
    public const int BusyText = Texts.DefenderBusy;

    /// <summary>
    /// Cleared and refilled in place by Collect. A reference to the list stays good, but a
    /// MemberInfo taken from it goes out of date.
    /// </summary>
    private readonly List<MemberInfo> myMemberList_ = [], oppMemberList_ = [];
    /// <summary>
    /// The raw replies, replaced as a whole by each new answer. They become visible in the member
    /// lists only after a Collect.
    /// </summary>
    private List<GuildWarPartyInfo> myGuildBatchInfo = [], oppGuildBatchInfo = [];
    /// <summary>
    /// Shared by both sides and replaced by each answer, so it covers only the castle asked about
    /// last.
    /// </summary>
    private List<GuildWarInBattleInfo> nowOnBattleList = [];

    /// <summary>The strongest first.</summary>
    public static List<MemberInfo> MyMembersList => instance.myMemberList_;
    public static List<MemberInfo> OppMemberList => instance.oppMemberList_;
    public static List<GuildWarPartyInfo> MyGuildBatchInfo => instance.myGuildBatchInfo;
    public static List<GuildWarPartyInfo> OppGuildBatchInfo => instance.oppGuildBatchInfo;

    /// <summary>The player, if he takes part.</summary>
    public static MemberInfo? Myinfo => FindMember(true, User.MyId);

    /// <summary>Whom he has chosen to attack.</summary>
    public static MemberInfo? Target => FindMember(false, MatchEnemyInfo?.UserId ?? 0);
    /// <summary>
    /// 0 both for a player who takes no part and for one without a post.
    /// </summary>
    public static int MyTotAttackCount => Myinfo?.totAttackCount ?? 0;

    public int MyAttackCount => Myinfo?.attackCount ?? 0;

    public static List<MemberInfo> MembersOf(bool isAlly) => isAlly ? MyMembersList : OppMemberList;
    /// <summary>
    /// Null if nobody matches. Target relies on this when it searches for id 0, having no chosen
    /// enemy.
    /// </summary>
    public static MemberInfo? FindMember(bool isAlly, long uid) => MembersOf(isAlly).Find(member => member.uid == uid);
    public static List<MemberInfo> MembersAt(bool isAlly, CastleType castle) =>
        MembersOf(isAlly).FindAll(member => member.Castle == castle);

    /// <summary>
    /// Adds up what the members of a castle hold and what their posts are worth. Two members with 1
    /// of 3 and 2 of 2 give 3 of 5; an empty castle gives 0 of 0.
    /// </summary>
    public static void GetSpotStatus(bool isAlly, CastleType spot, out int current, out int total)
    {
        var members = MembersAt(isAlly, spot);
        (current, total) = (members.Sum(static member => member.insigniaCount), members.Sum(static member => member.insigniaTotCount));
    }

    public static void GetMyGuildDefenseParty(Action<bool>? callback_) => Start(task => ReqGetDefensePartyList(task, MyGuildId, callback_));

    /// <summary>Fetches all that this phase shows. Calls back once, with whether all of it has come.</summary>
    public static void GetAllDefenceParties(Action<bool>? callback_)
    {
        // While members can still sign up, only the ready list is needed. Later it is the join
        // list and the parties, and in a matched war three more requests go in front, five in all.
        List<Action<Action<bool>>> requests = AttendAble ? [GetReadyMembers] : [GetMyGuildAttendMembers, GetMyGuildDefenseParty];
        if (IsWarTime && IsMatched)
            requests.InsertRange(0, [
                static done => Start(task => ReqGetAttendMemberList(task, OppGuildId, done)),
                static done => Start(task => ReqGetDefensePartyList(task, OppGuildId, done)),
                GetCurrentAttackScore]);
        // The count is complete before the first request starts, so one that answers at once
        // cannot end the wait early. Each request has to call back exactly once, or the caller
        // waits for ever.
        var (waiting, whole) = (requests.Count, true);
        foreach (var request in requests) request(result =>
        {
            // One failure makes the result false, but the others are still awaited, and the lists
            // are rebuilt from whatever is there.
            whole &= result;
            if (--waiting > 0) return;
            CollectAll();
            callback_?.Invoke(whole);
        });
    }

    /// <summary>
    /// Works only on lists already held and asks the server nothing.
    /// </summary>
    public static void CollectAll()
    {
        CollectOurMembers();
        CollectOppMembers();
    }

    /// <summary>
    /// Sorted here by battle power, so MyMembersList has the strongest first whatever the order of
    /// the reply.
    /// </summary>
    public static void CollectOurMembers() => Collect(MyMembersList, MyGuildBatchInfo.OrderByDescending(static party => party.BattlePower),
        instance.myJoinMemberList, "[[GuildWar]] Not found My Allies Join Info: {0}");

    /// <summary>
    /// The opponents keep the order in which the server sent their parties.
    /// </summary>
    public static void CollectOppMembers() =>
        Collect(OppMemberList, OppGuildBatchInfo, instance.oppGuildJoinMemberList, "[[GuildWar]] Not  found Opponent user Join Info : {0}");

    /// <summary>Asks who of a castle is being attacked, and what its members still hold.</summary>
    public static void GetOnBattleUsers(bool isAlly, CastleType castle_, Action? callback_) =>
        Start(task => ReqNowOnBattleList(task, isAlly, castle_, callback_));

    /// <summary>
    /// Answers from the last GetOnBattleUsers, so ask for the right castle first. A user missing
    /// from that answer counts as not in battle.
    /// </summary>
    public static bool IsOnBattleUser(long userID) => instance.nowOnBattleList.Find(user => user.UserId == userID)?.InBattle ?? false;

    /// <summary>
    /// Keeps the party entry and not the MemberInfo, so the choice outlives a rebuild of the lists.
    /// It becomes null if the user has no party there.
    /// </summary>
    public static void SetBattleUser(MemberInfo battleUser) =>
        instance.matchEnemyInfo = OppGuildBatchInfo.Find(party => party.UserId == battleUser.uid);

    /// <summary>
    /// Also tells the player what stands in the way, so it suits a press on a button, not a silent
    /// query.
    /// </summary>
    public static bool IsBattleEnable()
    {
        // The time is checked first: with the war over and the bag full, only the note about the
        // war appears.
        int? obstacle = !IsWarTime ? Texts.WarMovedOn : Dungeon.CheckInven() == Dungeon.EntryCheck.FullInventory ? Texts.BagFull : null;
        if (obstacle is { } text) Dialog.Note(text);
        return obstacle is null;
    }

    /// <param name="fault">There will be no battle, and the player has been told why.</param>
    public static void RequestGuildWarPvpOpponentSelect(MemberInfo info, Action fault)
    {
        // Three gates in a row: time and bag, then whether the opponent is already being attacked,
        // then the server's own answer. Each way of failing ends in fault. Success is not reported
        // through it.
        if (!IsBattleEnable()) fault();
        else GetOnBattleUsers(false, info.Castle, () =>
        {
            if (IsOnBattleUser(info.uid))
            {
                Dialog.Note(BusyText);
                fault();
            }
            else Start(task => ProtocolLobby.GuildWarPvpOpponentSelect(task, _ => fault()));
        });
    }

    /// <summary>
    /// Old players are cleared before the opponent is added. A missing profile is replaced by an
    /// empty one, and without skills in the reply he keeps the empty lists given here.
    /// </summary>
    public static void ResponseGuildWarPvpOpponentSelect(GuildWarPvpOpponentSelectResp resp)
    {
        var battle = Logics.Battle.instance;
        battle.ClearPlayerData();
        var opponent = battle.AddPlayer(0, resp.OpponentPlayerProfile ?? new(), [], []);
        if (resp.OpponentSkills is { } skills) battle.SetSkills(opponent, skills);
    }

    public static void LoadDungeon() => ProtocolLobby.EnterBattle(eMainViewType.BattleGuildWarView, false);

    private static IEnumerator ReqGetDefensePartyList(Coroutine task, long guildId, Action<bool>? callback) =>
        Ask<GuildWarDefensePartyListSelectResp>(task, new GuildWarDefensePartyListSelectReq { TargetGuildId = guildId }, answer =>
        {
            // The guild id asked for decides which side the answer belongs to. A missing list
            // becomes an empty one, so that the searches need no null check.
            if (guildId == MyGuildId) instance.myGuildBatchInfo = answer.PartyList ?? [];
            else instance.oppGuildBatchInfo = answer.PartyList ?? [];
        }, callback);

    /// <summary>
    /// The callback follows whatever the result was, as the flag is dropped. The ids sent are those
    /// of the castle's members in the present list.
    /// </summary>
    private static IEnumerator ReqNowOnBattleList(Coroutine task, bool isAlly, CastleType castle_, Action? callback_) =>
        Ask<GuildWarInBattleUserListResp>(
            task,
            new GuildWarInBattleUserListReq { TargetUserIdList = MembersAt(isAlly, castle_).ConvertAll(static member => member.uid) },
            answer =>
            {
                instance.nowOnBattleList = answer.GuildWarInBattleInfoList ?? [];
                // The fresh records update the join records in place, and users unknown there are
                // skipped. MemberInfo has copied the old numbers, so the side concerned is
                // collected again below.
                var known = isAlly ? instance.myJoinMemberList : instance.oppGuildJoinMemberList;
                foreach (var fresh in answer.GuildWarJoinInfoList ?? [])
                    known.Find(member => member.UserId == fresh.UserId)?.Update(fresh);
                if (isAlly)
                    CollectOurMembers();
                else
                    CollectOppMembers();
            },
            _ => callback_?.Invoke()
        );

    /// <summary>
    /// The parties decide who appears and in what order. With parties of A, B and C and join
    /// records of A, C and D, the result is A and C: B is logged as an error, and D is left out
    /// without a word.
    /// </summary>
    private static void Collect(
        List<MemberInfo> views,
        IEnumerable<GuildWarPartyInfo> parties,
        List<GuildWarMemberJoinInfo> members,
        string missing
    )
    {
        views.Clear();
        foreach (var party in parties)
        {
            if (members.Find(member => member.UserId == party.UserId) is { } joined) views.Add(new(joined, party));
            else QelDebug.LogError(string.Format(missing, party.UserId));
        }
    }

    /// <summary>Somebody who takes part, with his post. Castle and position are 0 while he has none.</summary>
    public class MemberInfo
    {
        public readonly long uid;
        public readonly string name;
        public readonly byte castle;
        public readonly int rank, image, level, battlePower, position, insigniaCount, insigniaTotCount, totAttackCount;
        public readonly MilitaryType militaryType;
        public readonly InsigniaType insigniaType;

        /// <summary>What he has won in this round.</summary>
        public readonly List<GetInsigniaInfo> getInsigniaInfo = [];
        /// <summary>
        /// Unlike the other fields these can change after construction. The score starts at 0, as
        /// no record given to the constructor supplies it.
        /// </summary>
        public int attackCount, score;

        public MemberInfo(GuildWarMemberJoinInfo joinInfo, GuildWarPartyInfo partyInfo)
        {
            uid = joinInfo.UserId;
            rank = joinInfo.MemberRanking;
            castle = joinInfo.CastleType;
            position = joinInfo.CastlePosition;
            image = partyInfo.Image;
            level = partyInfo.Level;
            name = partyInfo.NickName;
            battlePower = partyInfo.BattlePower;
            (attackCount, insigniaType) = (joinInfo.AttackCount, (InsigniaType)joinInfo.InsigniaType);
            // Needs castle and position, which are therefore set above. Without a post the
            // insignia and attack totals stay 0, so such a member adds nothing to the sums of
            // GetSpotStatus.
            if (WarRules.Post(Castle, position) is not { } post) return;
            militaryType = post.eMilitaryType;
            insigniaCount = joinInfo.InsigniaCount;
            insigniaTotCount = post.InsigniaCount;
            totAttackCount = post.MilitaryAttackTicket;
        }

        public CastleType Castle => (CastleType)castle;
    }
}
