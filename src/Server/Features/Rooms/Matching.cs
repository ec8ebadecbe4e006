/*
 * Brings players into rooms, either by a queue of wishes or by opening a room at once. Both ways
 * pass through Admit, which checks the request and the player. Register then stores a RoomWish and
 * runs Match, which also runs every second; Match groups wishes for the same battle type and stage
 * and opens a room for them. Cancel and logging out undo a wish, or a seat that was found but not
 * yet taken.
 */
namespace Server.Features;

/// <summary>A player who looks for a room.</summary>
[Saved("room wish", OnDisk = false)]
internal sealed class RoomWish
{
    /// <summary>
    /// Together with Stage this decides who can be grouped: both must be equal.
    /// </summary>
    public sbyte BattleType { get; set; }
    public int Stage { get; set; }
    /// <summary>
    /// The number of the preset, not its heroes; Match looks the preset up when it puts the room
    /// together.
    /// </summary>
    public int Party { get; set; }
    /// <summary>
    /// Sets the order in the queue and the start of the wait that longestWait limits.
    /// </summary>
    public DateTime Since { get; set; }
}

/// <summary>The lobby's ways into a room: being matched, and opening one's own.</summary>
internal sealed class Matching : Feature
{
    /// <summary>How long a player waits for others before sample players fill the room up.</summary>
    private static readonly TimeSpan longestWait = TimeSpan.FromSeconds(10);

    /// <summary>Whoever sets out anew gives up what he was waiting for, and the fight that still keeps a seat for him.</summary>
    public static void Withdraw(Player player)
    {
        player.Realm.Store.Remove<RoomWish>(player.Id);
        player.Realm.Store.Remove<DeathMatchWish>(player.Id);
        if (Room.Of(player) is { } room) room.Leave(room.SeatOf(player.Id)!);
        MatchParty.Of(player)?.Leave(player.Id);
    }

    protected override void Open()
    {
        On<MatchingConfigReq>(static (_, _) => new MatchingConfigResp { IsNewMatching = true, IsNewRaidMatching = true });
        On<MatchingRegistReq, MatchingRegistResp>(Register);
        On<MultiplayCreateReq, MultiplayCreateResp>(Create);
        On<MultiplayCancelReq, MultiplayCancelResp>(Cancel);
        // Only a seat he has never come to is given up here; GiveUpEmptySeat leaves a seat in any
        // other state alone.
        When<LoggedOut>((player, _) =>
        {
            Store.Remove<RoomWish>(player.Id);
            Room.Of(player)?.GiveUpEmptySeat(player);
        });
        // The wait can run out without anybody new registering, so the queue has to be looked at
        // by the clock as well.
        Every(TimeSpan.FromSeconds(1), Match);
    }

    /// <summary>
    /// The checks come before Withdraw, so a refused request leaves the player's earlier wish or
    /// room untouched. Matching at once spares a group that is now complete the wait for the next
    /// tick.
    /// </summary>
    private void Register(Player player, MatchingRegistReq request)
    {
        var (kind, stage, _) = Admit(player, request.BattleType, request.BattleIndex, request.Difficulty, request.PartyIndex);
        Require(kind.CanBeMatched);
        Withdraw(player);
        Store.Put(player.Id, new RoomWish { BattleType = kind.BattleType, Stage = stage.Index, Party = request.PartyIndex, Since = Now });
        Match();
    }

    /// <summary>
    /// The room opens with its creator as the one member, whatever size the stage has.
    /// </summary>
    private static void Create(Player player, MultiplayCreateReq request)
    {
        var (kind, stage, party) = Admit(player, request.BattleType, request.BattleIndex, request.Difficulty, request.PartyIndex);
        Require(kind.CanBeCreated);
        Room.Open(kind, stage, PartyMatchingType.CreateRoom, (player, party));
    }

    /// <summary>
    /// A wish still in the queue can be dropped freely. Once a room has been found, he can get out
    /// only while his seat is still empty, and never from a duel; the duel test comes first because
    /// GiveUpEmptySeat really leaves the room.
    /// </summary>
    private void Cancel(Player player, MultiplayCancelReq request)
    {
        if (Store.Has<RoomWish>(player.Id))
        {
            Store.Remove<RoomWish>(player.Id);
            return;
        }
        var room = Room.Of(player) ?? throw Refuse(ResultCode.MultiPlayNotMatching);
        // Whoever has found an opponent has to fight him.
        Require(!room.Kind.IsDuel && room.GiveUpEmptySeat(player), ResultCode.AlreadyMultiPlayMatched);
    }

    /// <summary>
    /// The stage comes from the client, so it must exist, belong to the kind's dungeon type and
    /// have the difficulty asked for. Only then does the kind run its own check, which therefore
    /// gets a stage that isn't null.
    /// </summary>
    private static (RoomKind, DungeonTable, HeroParty) Admit(Player player, sbyte battleType, int stageIndex, int difficulty, int partyIndex)
    {
        var (kind, stage, party) = (RoomKind.Of(battleType), DungeonTable.table_.FindData(stageIndex), player.Preset(partyIndex));
        Require(stage is not null && stage.eDungeonType == kind.Type && stage.DungeonGrade == difficulty);
        kind.Check(player, stage, party);
        return (kind, stage, party);
    }

    /// <summary>Who has waited longest is served first.</summary>
    private void Match()
    {
        var waiting = Store.Keys<RoomWish>().Select(id => (Player: Players[id], Wish: Store.Get<RoomWish>(id))).OrderBy(static one => one.Wish.Since).ToList();
        foreach (var (first, wish) in waiting)
        {
            // The list was drawn up before the loop, so somebody in it may already have lost his
            // wish to a room opened in an earlier pass.
            if (!Store.Has<RoomWish>(first.Id)) continue;
            var (kind, stage) = (RoomKind.Of(wish.BattleType), DungeonTable.GetData(wish.Stage));
            int size = kind.Size(stage);
            // The first player is taken without asking MayMeet about himself; the others are each
            // compared with him, not with one another. The queue's order is kept, so Take prefers
            // those who have waited longer.
            var members = waiting
                .Where(other => Store.Has<RoomWish>(other.Player.Id) && (other.Wish.BattleType, other.Wish.Stage) == (wish.BattleType, wish.Stage))
                .Where(other => other.Player == first || kind.MayMeet(first, other.Player))
                .Take(size).Select(static other => (other.Player, other.Player.Preset(other.Wish.Party))).ToList();
            if (members.Count < size && Now - wish.Since < longestWait) continue;
            if (members.Count < size)
            {
                // StandIns may yield fewer than are missing, which is why the count is tested once
                // more below.
                byte partyType = PartyRules.TypeOf(kind.Type);
                members.AddRange(kind.StandIns(first, first.Preset(wish.Party)).Take(size - members.Count).Select(sample => (sample, sample.PartyFor(partyType))));
            }
            // A raid may set out short of members; a duel waits for its other side.
            if (members.Count == size || !kind.IsDuel) Room.Open(kind, stage, PartyMatchingType.AutoMatch, members);
        }
    }
}
