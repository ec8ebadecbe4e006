using Server.Fights;

namespace Server.Features;

/// <summary>Members of one guild fight its boss, whose HP all their rooms share. A fight costs an entry; the rewards come when the raid is over.</summary>
internal sealed class GuildRaidRooms : RoomKind
{
    public override sbyte BattleType => PartyBattleType.GuildRaid;

    public override DungeonType Type => DungeonType.Guild_Raid;

    public override int Size(DungeonTable stage) => GuildRaidRules.PartySize;

    public override void Admit(Player player, DungeonTable stage, HeroParty party)
    {
        var raid = GuildRaids.RaidOf(player);
        Require(raid.State.Phase != GuildRaidStatusType.End, ResultCode.GuildRaidEnd);
        Require(raid.State.Phase == GuildRaidStatusType.Start && raid.State.Dungeon == stage.Index, ResultCode.GuildRaidNotStart);
        Require(player.HasCleared(RaidRules.BossOf(stage.Index)!.NeedDungeon), ResultCode.NotFoundNeedDungeonRecord);
        Require(raid.HasEntry(player), ResultCode.InsufficientGuildRaidTicket);
    }

    public override bool MayMeet(Player one, Player other) => one.Guild is { } guild && guild == other.Guild;

    public override IEnumerable<Player> StandIns(Player waiting, HeroParty party) => base.StandIns(waiting, party).Where(static member => GuildRaids.RaidOf(member).IsFree(member));

    public override FightSetUp Prepare(Room room, FightSetUp setUp)
    {
        room.Realm.Store.Get<GuildRaidRoom>(room.Id).GuildId = room.Realm.Players[room.State.Leader].Guild?.Id ?? 0;
        return setUp with { BossHp = Math.Max(1, RaidOf(room)?.HpLeft ?? 0) };
    }

    /// <summary>The first who pays enters the party in the raid's records, with its stand-ins.</summary>
    public override void Charge(Player player, Room room)
    {
        var raid = RaidOf(room) is { } own && own.Guild == player.Guild ? own : throw Refuse(ResultCode.GuildNoUser);
        var seat = room.SeatOf(player.Id)!;
        Admit(player, room.Stage, new());
        if (BattleOf(room) is { } battle) raid.Join(battle, seat.Member.PlayerProfile!);
        else raid.Begin([.. room.Seats.Where(static other => other.IsStandIn).Prepend(seat).Select(static member => member.Member.PlayerProfile!)], room.Realm.Now, room.Id);
    }

    public override void Refund(Player player)
    {
        if (player.Guild is { } guild && new GuildRaid(guild).CatchUp() is var raid && raid.ShareOf(player.Id).Battles > 0) raid.Credit(player.Id, battles: -1);
    }

    public override void Watch(Room room, Fight fight)
    {
        if (RaidOf(room) is not { } raid || BattleOf(room) is not { } battle) return;
        raid.Score(battle, fight.BossDamage, room.Realm.Now);
        fight.LowerBoss(raid.HpLeft);
        room.Broadcast(() => new GuildRaidBossDamageNoti { TotalDamage = Math.Max(raid.State.Damage, battle.Score), PartyDamage = battle.Score });
    }

    public override void Settle(Room room, FightOutcome outcome, MultiplayResult result)
    {
        if (outcome.WinsTeam == FightOutcome.TeamA)
        {
            result.Stars = DungeonRules.MostStars;
            foreach (var seat in room.Seats.Where(static seat => seat.IsPresent)) room.PlayerAt(seat).RecordWin(room.Stage, result.Stars);
        }
        if (RaidOf(room) is not { } raid || BattleOf(room) is not { } battle) return;
        foreach (long member in battle.Members) raid.Credit(member, damage: outcome.DamageOf(member));
        battle.IsOver = true;
        raid.Score(battle, outcome.BossDamage, room.Realm.Now);
    }

    public override void Closed(Room room) => room.Realm.Store.Remove<GuildRaidRoom>(room.Id);

    private static GuildRaid? RaidOf(Room room) =>
        Guild.Find(room.Realm, room.Realm.Store.Find<GuildRaidRoom>(room.Id)?.GuildId ?? 0) is { } guild ? new GuildRaid(guild).CatchUp() : null;

    private static RaidBattle? BattleOf(Room room) => RaidOf(room)?.State.Battles.Find(battle => battle.Room == room.Id);
}
