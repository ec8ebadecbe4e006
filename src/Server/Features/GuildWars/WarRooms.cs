/*
 * Opens and settles the fights of members against posted defenders of the opposing guild. Attack
 * picks the target, the stage of his castle and the attacker's party, then opens a room with the
 * stored defence as opponent. WarRooms is the kind of that room: it admits the attacker, takes one
 * of his attacks, can give it back, and books the result with his army in Settle. Its Attacker
 * method ties these steps to the clock, as it finds nobody once the battle phase is over.
 */
using Qel.Shared;
using Server.Fights;

namespace Server.Features;

/// <summary>A member chooses whom he attacks, and gets a room of his own with that one's defence in it.</summary>
internal sealed class WarAttacks : WarFeature
{
    protected override void Open()
    {
        OnWar<GuildWarInBattleUserListReq>(Look);
        OnWar<GuildWarPvpOpponentSelectReq>(Attack);
    }

    private GuildWarInBattleUserListResp Look(Player player, Army army, GuildWarInBattleUserListReq request)
    {
        // Looks through both armies. Ids that belong to neither are left out without an error, and
        // a missing list gives an empty answer.
        var asked = army.Roll().Concat(army.Opponent?.Roll() ?? []).Where(member => request.TargetUserIdList?.Contains(member.UserId) == true).ToList();
        return new()
        {
            GuildWarJoinInfoList = asked,
            GuildWarInBattleInfoList = asked.ConvertAll(member => new GuildWarInBattleInfo { UserId = member.UserId, InBattle = WarRooms.IsAttacked(Realm, member.UserId) }),
        };
    }

    private GuildWarPvpOpponentSelectResp Attack(Player player, Army army, GuildWarPvpOpponentSelectReq request)
    {
        RequirePhase(GuildWarStatusType.Battle);
        var target = army.Opponent?.Entrant(request.TargetUserId) ?? throw Refuse(ResultCode.NotFoundMatchTarget);
        Require(!army.Opponent.IsGuarded(target), ResultCode.IllegalCondition);
        // A defender is fought by one attacker at a time. He is free again when the room reaches
        // its result.
        Require(!WarRooms.IsAttacked(Realm, target.Id), ResultCode.GuildWarInBattleUser);
        // The battle stage follows from the castle in which the target is posted, not from the
        // attacker's own.
        var (kind, stage) = (RoomKind.Of(PartyBattleType.GuildBattle), DungeonTable.GetData(WarRules.Castle(target.Castle)!.BattleDungeon));
        var (party, defender) = (WarParties.AttackParty(player, request.PartyIndex), Players[target.Id]);
        kind.Check(player, stage, party);
        var defence = Army.DefenceOf(defender)!;
        var opponent = Room.Open(kind, stage, PartyMatchingType.AutoMatch, (player, party)).AddOpponent(defender, defence);
        return new() { OpponentPlayerProfile = opponent.PlayerProfile, OpponentSkills = defender.BattleSetUp(defence) };
    }
}

/// <summary>An attack takes two insignia when the defenders fall, and one when it is ahead as the time runs out.</summary>
internal sealed class WarRooms : RoomKind
{
    public override sbyte BattleType => PartyBattleType.GuildBattle;
    public override DungeonType Type => DungeonType.GuildWar;
    public override bool IsDuel => true;
    public override bool CanBeMatched => false;

    /// <summary>
    /// Finds the member by his stored seat, so someone who is attacking in a room of his own
    /// doesn't count as attacked.
    /// </summary>
    public static bool IsAttacked(Realm realm, long member) => Room.All(realm).Exists(room =>
        room.Kind is WarRooms && room.Step < MultiplayRoomStateType.Result && room.SeatOf(member) is { IsStoredOpponent: true });

    public override int Size(DungeonTable stage) => MultiPlayConst.GuildwarMemberCount;

    public override void Admit(Player player, DungeonTable stage, HeroParty party)
    {
        Require(party.Type == PartyType.GuildWar);
        // The pattern also fails for null, so this refuses someone who didn't enter and anybody
        // outside the battle phase, as well as an entrant with no attacks left.
        Require(Attacker(player) is { AttacksLeft: > 0 }, ResultCode.InsufficientEntryTicket);
    }

    public override void Charge(Player player, Room room)
    {
        // Looked up and checked again, because the battle may have ended or the last attack been
        // spent since Admit.
        var attacker = Attacker(player);
        Require(attacker is { AttacksLeft: > 0 }, ResultCode.InsufficientEntryTicket);
        attacker.AttacksLeft--;
    }

    /// <summary>
    /// Gives nothing back once the battle phase is over, as there is no attacker then.
    /// </summary>
    public override void Refund(Player player) => Attacker(player)?.AttacksLeft += 1;

    /// <summary>A fight that outlasts the war counts for nothing.</summary>
    public override void Settle(Room room, FightOutcome outcome, MultiplayResult result)
    {
        var (seat, target) = (room.Seats.Find(static one => !one.IsStoredOpponent)!, room.Seats.Find(static one => one.IsStoredOpponent)!);
        var player = room.PlayerAt(seat);
        // Attacker catches up the war first, so a battle whose time is over has been settled by
        // then and nothing is added to it. Both fighters must still be entrants of armies that
        // face each other.
        if (Attacker(player) is not { } attacker || Army.Of(player) is not { Opponent: { } other } army || other.Entrant(target.UserId) is not { } defender) return;
        // The score is read before Book changes it, since ScoreDelta is the difference: 120 before
        // and 150 after give 30.
        var (won, before) = (seat.Line.IsWinner, army.State.Record.Score);
        // A defeat is booked as well, with 0 insignia. A win takes one if the time ran out, and
        // otherwise MostInsignia.
        seat.Line.AvgTeamScoreA = army.Book(attacker, defender, !won ? 0 : outcome.TimeOut ? 1 : Army.MostInsignia, room.Realm.Now);
        (seat.Line.Score, seat.Line.ScoreDelta) = (army.State.Record.Score, army.State.Record.Score - before);
        // Giving up earns no coins, though the attack has been booked above. Rank 0 is enough
        // here, because only the score of the description is used.
        if (outcome.GiveUp || PrizeRules.GradeOf(PvPContentsType.GuildWar, army.Describe(new WarCycle(room.Realm).Phase.Season, 0).Score) is not { } grade) return;
        seat.Rewards = player.Grant(grade.RewardItemIndex, won ? grade.PvPWinBattleCoin : grade.PvPDefeatBattleCoin, Reason.GuildBattleReward);
    }

    /// <summary>
    /// Catching up first matters, as the stored phase may lag behind the clock and would let an
    /// attack through after the end.
    /// </summary>
    private static WarEntrant? Attacker(Player player) =>
        new WarCycle(player.Realm).CatchUp().Status == GuildWarStatusType.Battle && player.Guild is { } guild ? new Army(guild).Entrant(player.Id) : null;
}
