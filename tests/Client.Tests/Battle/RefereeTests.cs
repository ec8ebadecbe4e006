using System.Numerics;
using BattleSystem;
using BattleSystem.Events;
using Journeys;
using Qel.Shared;
using Server.Fights;
using Shield = BattleSystem.Conditions.Actor.Protect.Entity;

namespace Client.Tests.Battle;

public sealed class RefereeTests : BattleWorld
{
    private const int Boss = 101, Mine = 1, Others = 6, GuildRaid = 62101, Archer = 4;

    private readonly Referee.Referees referees;
    private readonly RoomRig room;

    public RefereeTests()
    {
        referees = new(SharedFiles.Content, SharedFiles.Patches, text => Logged.Add("Error: referee: " + text));
        room = new(Rig, referees);
    }

    private static long Me => Qel.Logics.User.MyId;
    private SkillTable BossSkill => Rig.Monsters[0].AISequence!.SkillInfos[0].GetSkillTable()!;

    [Fact]
    public void A_raid_beside_an_absent_member_is_won_with_the_referees_figures()
    {
        Begin();
        var outcome = room.Finish();
        Assert.Equal((FightOutcome.TeamA, false, 0), (outcome.WinsTeam, outcome.TimeOut, room.Fight.Refused));
        Assert.Empty(room.Differences);
        Assert.All(outcome.Units, static hero => Assert.True(hero.Dealt > 0));
        Assert.Equal(Rig.Monsters[0].MaxHP, outcome.Units.Sum(static hero => hero.Dealt));
        Assert.True(Rig.Monsters[0].IsDead);
        AssertNoErrors();
    }

    [Theory]
    [InlineData(2)] // a duel
    [InlineData(3)] // two rounds of two against two, on a slow link
    [InlineData(4)] // a raid of three
    public void Any_parties_end_with_the_referees_health_and_nobody_is_left_waiting(int seed)
    {
        new RandomRooms(Rig, referees).Fight(seed);
        AssertNoErrors();
    }

    [Fact]
    public void A_party_that_the_pad_has_moved_stands_there_for_the_referee_too_and_fights_on()
    {
        Begin(level: 5);
        var (pad, before) = (Rig.Game.Machine.GetCurrent<BattleSystem.Actions.Game.RaidGroupStart>()!, Rig.Heroes[Archer].Transform.Position);
        for (int i = 0; i < 30; i++)
        {
            pad.OnMoveDpad(new(1, 0));
            room.Step();
        }
        pad.OnStopDpad();
        room.Play(0.1f);
        var (here, there) = (Rig.Heroes[Archer].Transform.Position, room.Fight.Snapshot(Me).MultiplaySnapShot![Archer]);
        Assert.True(Vector3.Distance(before, here) > 2);
        Assert.True(Vector3.Distance(here, new(there.PosX, there.PosY, there.PosZ)) < 1);

        room.Heard.Clear();
        room.Play(6);
        Assert.Contains(room.Heard, static record => record.Is(SyncType.Damage) && record.OwnerGuid == Archer + 1);
    }

    [Fact]
    public void A_member_speaks_only_for_his_units_and_their_skills()
    {
        Begin();
        room.Fight.SetAbsent(Me + 1, false);
        var own = BattleActorAgent.FindActor(Mine)!.SkillManager.NormalAttacks[0].SkillTable!;
        var foreign = BattleActorAgent.FindActor(Mine + 1)!.SkillManager.UltimateSkill!.SkillTable!;
        (string What, long Sender, DeathMatchSyncInfo Record, bool Passes)[] claims =
        [
            ("his own blow", Me, Hit(Mine, own.Index, own.SkillHit01), true),
            ("another's blow", Me, Hit(Others, own.Index, own.SkillHit01), false),
            ("a skill that his hero lacks", Me, Hit(Mine, foreign.Index, foreign.SkillHit01), false),
            ("a hit of another skill", Me, Hit(Mine, own.Index, foreign.SkillHit01), false),
            ("the end of what the boss has done to him", Me, new() { Type = unchecked((sbyte)IDs.BattleActorSkillRevoke), TargetGuid = Mine, IntParam1 = BossSkill.Index }, false),
            ("the boss, as simulator", Me, Record(IDs.BattleActorShowAttack, Boss), true),
            ("the boss, as anybody else", Me + 1, Record(IDs.BattleActorShowAttack, Boss), false),
            ("a summon whom nobody has called", Me, Record(IDs.BattleActorAttack, Boss + 50), false),
            ("the boss's death", Me, Record(IDs.BattleActorDead, Boss), false),
            ("another's death", Me, Record(IDs.BattleActorDead, Others), false),
            ("his hero's death", Me + 1, Record(IDs.BattleActorDead, Others), true),
        ];
        foreach (var (what, sender, record, passes) in claims) Assert.True(room.Claim(sender, record).Contains(record) == passes, what);
        Assert.Equal(0, room.Fight.Snapshot(Me).MultiplaySnapShot!.Single(static hero => hero.BattleObjIdx == Others).Hp);

        static DeathMatchSyncInfo Record(IDs id, int owner) => new() { Type = (sbyte)id, OwnerGuid = owner };

        static DeathMatchSyncInfo Hit(int caster, int skill, int hit) =>
            new() { Type = unchecked((sbyte)IDs.BattleActorSkillAffect), OwnerGuid = caster, TargetGuid = Boss, IntParam1 = skill, IntParam2 = hit };
    }

    [Fact]
    public void No_nonsense_in_a_record_breaks_the_referee()
    {
        Begin();
        var chance = new Random(1);
        int[] numbers = [0, 1, -1, 2, Others, Boss, Boss + 1, int.MaxValue, int.MinValue, .. Rig.Heroes[0].SkillManager.GetSkillDatas(false).Select(static skill => skill.SkillIndex)];
        for (int i = 0; i < 3000; i++)
        {
            room.Claim(Me, new DeathMatchSyncInfo
            {
                Type = (sbyte)(i % 2 == 0 ? chance.Next(256) : chance.Next(206, 234)), OwnerGuid = Any(), TargetGuid = Any(),
                IntParam1 = Any(), IntParam2 = Any(), IntParam3 = Any(), IntParam4 = Any(), FloatParam1 = Any(), FloatParam3 = Any(),
            });
            if (i % 50 == 0) room.Step();
        }
        Assert.Null(room.Fight.Fault);
        Assert.DoesNotContain(Errors, static error => error.Contains("Exception", StringComparison.Ordinal));

        int Any() => numbers[chance.Next(numbers.Length)];
    }

    [Fact]
    public void A_snapshot_puts_right_a_member_who_has_missed_blows()
    {
        Begin(level: 1);
        room.IsDeaf = true;
        for (int i = 0; i < 200 && room.Fight.Snapshot(Me).MultiplaySnapShot![0].Hp > 0; i++) Strike(Mine);
        Strike(Mine + 1);
        var truth = room.Fight.Snapshot(Me);
        Assert.NotEqual(truth.MultiplaySnapShot![1].Hp, Rig.Heroes[1].HP);

        RoomRig.Server.OnMultiplaySnapshotEvent(truth);
        Rig.Step();
        Assert.Equal(truth.MultiplaySnapShot.Select(static hero => hero.Hp), Rig.Heroes.Select(static hero => hero.HP));
        Assert.True(Rig.Heroes[0].BattleActor.Has(BattleSystem.Tags.Actor.IDs.IsDead));
        Assert.All(Rig.Heroes, static hero => Assert.Equal(0, BattleObjectEventManager.instance!.GetStatistic(hero.HeroId)![BattleStatistic.Type.GivenDamage]));
        AssertNoErrors();

        void Strike(int hero) => room.Claim(Me, new DeathMatchSyncInfo
        {
            Type = unchecked((sbyte)IDs.BattleActorSkillAffect), OwnerGuid = Boss, TargetGuid = hero, IntParam1 = BossSkill.Index, IntParam2 = BossSkill.SkillHit01,
        });
    }

    [Fact]
    public void A_member_who_comes_back_has_the_effects_that_the_others_have()
    {
        const int Guardian = 104, Skill = 10401, Protection = 104011;
        room.Begin(new(5, RoomRig.Raid, [room.Member(0, [101]), room.Member(1, [Guardian], 20, 2)]));
        room.Play(0.2f);
        Claim(2, Skill, Protection);
        Claim(Boss, BossSkill.Index, BossSkill.SkillHit01);
        Assert.Null(MyShield());

        var missed = room.Fight.Missed(Me).SyncInfoLists!;
        var told = Assert.Single(missed, static line => line.Is(SyncType.Effect) && line is { TargetGuid: Mine, IntParam2: Protection });
        Hear(missed);
        Assert.Equal((told.FloatParam1, (int)told.FloatParam2), (MyShield()!.LifeTime, MyShield()!.ProtectValue));
        Assert.InRange(MyShield()!.ProtectValue, 1, (int)MyShield()!.SkillInfo.SkillValue - 1);
        Hear([missed.FindLast(static line => line.Is(SyncType.Effect))!]);
        Assert.Null(MyShield());
        AssertNoErrors();

        void Claim(int caster, int skill, int hit) => room.Claim(Me, new DeathMatchSyncInfo
        {
            Type = unchecked((sbyte)IDs.BattleActorSkillAffect), OwnerGuid = caster, TargetGuid = Mine, IntParam1 = skill, IntParam2 = hit,
        });

        static void Hear(List<DeathMatchSyncInfo> records)
        {
            RoomRig.Server.OnMultiplayGameSyncEvent(new() { SyncInfoLists = records });
            RoomRig.Server.Update();
        }

        Shield? MyShield() => Rig.Heroes[0].BattleActor.Machine.GetCondition((int)SkillType.Protect)?.EntityList?.Find(Protection) as Shield;
    }

    [Fact]
    public void A_member_who_comes_back_finds_the_summons_that_the_others_have_and_numbers_the_next_alike()
    {
        const int Summoner = 406, Skill = 40601, CallsThree = 406012;
        room.Begin(new(5, RoomRig.Raid, [room.Member(0, [101]), room.Member(1, [Summoner], 20, 2)]));
        room.Play(0.2f);
        Hear(Call());
        Assert.Equal([102, 103, 104], Summons());

        Call();
        Hear(room.Fight.Missed(Me).SyncInfoLists!);
        Assert.Equal([105, 106, 107], Summons());
        room.Heard.Clear();
        room.Play(6);
        Assert.Contains(room.Heard, static record => record.Is(SyncType.Damage) && record.OwnerGuid == 107);

        Hear(Call());
        Hear(room.Fight.Missed(Me).SyncInfoLists!);
        Assert.Equal([108, 109, 110], Summons());
        AssertNoErrors();

        // Each call takes the place of the last.
        List<DeathMatchSyncInfo> Call() => room.Claim(Me, new DeathMatchSyncInfo
        {
            Type = unchecked((sbyte)IDs.BattleActorSkillAffect), OwnerGuid = 2, TargetGuid = 2, IntParam1 = Skill, IntParam2 = CallsThree,
        });

        void Hear(List<DeathMatchSyncInfo> records)
        {
            RoomRig.Server.OnMultiplayGameSyncEvent(new() { SyncInfoLists = records });
            room.Play(0.5f);
        }

        int[] Summons() => [.. Rig.Actors.Where(static actor => actor.Agent is BattleSummon { HP: > 0 }).Select(static actor => actor.Guid).Order()];
    }

    [Fact]
    public void A_guilds_boss_falls_when_what_was_left_of_him_is_gone()
    {
        const int Left = 33_000, TakenElsewhere = 28_000;
        Begin(GuildRaid, bossHp: Left);
        room.Fight.LowerBoss(Left - TakenElsewhere);
        var outcome = room.Finish();
        Assert.Equal((FightOutcome.TeamA, 0), (outcome.WinsTeam, room.Fight.BossHp));
        Assert.InRange(outcome.BossDamage, Left - TakenElsewhere, Left - 1);
        var hits = room.Heard.Where(static record => record.Is(SyncType.Damage) && record.TargetGuid == Boss).ToList();
        Assert.Equal(GuildRaidRules.BossHp(GuildRaid) - Left + TakenElsewhere, hits.Last(static hit => hit.FloatParam1 == (int)eDamageResultType.GuildRaidDamage).IntParam1);
        Assert.Equal(TakenElsewhere, hits.Where(static hit => hit.FloatParam1 == (int)eDamageResultType.GuildRaidBossHp).Select(static hit => hit.IntParam2 - hit.IntParam1).Last());
        // Who comes back would take his own party's damage for that of others.
        Assert.DoesNotContain(room.Fight.Missed(Me).SyncInfoLists!, static record => record.Is(SyncType.Damage));
    }

    [Fact]
    public void A_referee_who_cannot_load_his_battle_voids_the_fight()
    {
        using var fight = new Fight(new Referee.Referees(SharedFiles.Content, Folder, static _ => { }), new(1, RoomRig.Raid, [room.Member(0, [101])]));
        fight.Start(DateTime.UnixEpoch);
        Assert.False(fight.IsRunning);
        Assert.NotNull(fight.Fault);
    }

    public override void Dispose()
    {
        room.Dispose();
        base.Dispose();
    }

    private void Begin(int dungeon = RoomRig.Raid, int level = 20, long bossHp = 0)
    {
        room.Begin(new(5, dungeon, [room.Member(0, BattleRig.StartingParty, level, 2), room.Member(1, BattleRig.StartingParty, level, 2)]) { BossHp = bossHp });
        Rig.CastAllSkills();
        room.Play(0.2f);
    }
}
