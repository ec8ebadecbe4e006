using BattleSystem;
using BattleSystem.Events;
using BattleSystem.Servers;
using Host;
using Qel.Shared;
using ActionId = BattleSystem.Actions.Actor.IDs;

namespace Client.Tests.Battle;

/// <summary>A member's side of the relay, in a raid whose room passes records back and hurts nobody.</summary>
public sealed class RoomRelayTests : BattleWorld
{
    private const int Boss = 101, Mine = 1, Others = 2;

    private readonly RoomRig room;

    public RoomRelayTests()
    {
        room = new(Rig, new Echo());
        room.Begin(new(5, RoomRig.Raid, [room.Member(0, [101]), room.Member(1, [201])]));
        room.Play(0.2f);
    }

    private static MultiplayBattleServer Server => RoomRig.Server;
    private static long Me => Qel.Logics.User.MyId;

    [Theory]
    [InlineData(Mine, false, true, true)]
    [InlineData(Boss, true, true, true)]
    [InlineData(Boss, false, true, false)]
    [InlineData(Others, true, false, true)]
    [InlineData(Others, true, true, false)]
    [InlineData(Others, false, false, false)]
    public void An_attack_is_sent_by_who_drives_the_unit_and_waits_for_the_room(int unit, bool isMaster, bool isOtherConnected, bool isSent)
    {
        (Server.MasterServer, Qel.Logics.Battle.instance.GetPlayerInfo(Me + 1)!.IsConnected) = (isMaster, isOtherConnected);
        var attack = new BattleActorAttack { battleActorGuid = unit };
        Assert.Equal(isSent, Server.CheckSendEvent(attack));
        Assert.Equal(ActionId.Idle, Assert.IsType<BattleDoAction>(Server.OnProcess(attack)).actionId);
    }

    [Fact]
    public void A_hit_travels_whole_and_leaves_nothing_on_the_sheet()
    {
        var skill = Rig.Heroes[0].SkillManager.NormalAttacks[0].SkillTable!;
        var sheet = new MultiplayBattleServer.MultiplayBattleSync();
        sheet.Pack(new BattleActorSkillAffect
        {
            casterGuid = Mine, battleActorGuid = Boss, skillTable = skill, skillHitTable = SkillHitTable.GetData(skill.SkillHit01), critical = true,
            isMainTarget = true, isIgnoreIFF = true, hitMethodType = (Rendering.HitMethodType.Type)3, hitColor = new Color(1, 128 / 255f, 0), hitPoint = new(1, 2, 3),
        });
        var record = sheet.ToMessage(IDs.BattleActorSkillAffect, 0, 0).ToRecord();
        Assert.Equal((-42, 0x01030101, 0xFF8000), (record.Type, record.IntParam3, record.IntParam4));

        var hit = Assert.IsType<BattleActorSkillAffect>(SyncRecords.Rebuild(record));
        Assert.Equal((Boss, true, true), (hit.battleActorGuid, hit.local, hit.force));
        sheet.Pack(hit);
        Assert.Equal(record, sheet.ToMessage(hit.Id, 0, 0).ToRecord());
        sheet.Pack(new BattleActorBattleEnter());
        Assert.False(sheet.Critical);
    }

    [Fact]
    public void A_record_without_use_costs_none_of_those_behind_it_and_the_clock_follows_the_room()
    {
        Server.OnMultiplayGameSyncEvent(new()
        {
            ElapseTime = 30,
            SyncInfoLists =
            [
                new() { Type = (sbyte)IDs.BattleGameSpawnBattleMonster, IntParam2 = 1 }, new() { Type = (sbyte)IDs.BattleGameSetUp },
                new() { Type = unchecked((sbyte)IDs.BattleActorDamage), OwnerGuid = Mine, TargetGuid = Boss, IntParam1 = 777, IntParam2 = 1 },
            ],
        });
        Server.Update();
        Assert.Equal((777, QelTime.InitStageTime - 30), (Assert.Single(Rig.Monsters).HP, QelTime.StageTime));
    }

    [Fact]
    public void Summons_get_blocks_of_ids_behind_the_boss()
    {
        var hit = SkillHitTable.table_.Values.First(static row => row.TargetCount == 3);
        int skill = Rig.Heroes[0].SkillManager.NormalAttacks[0].SkillIndex;
        Assert.Equal([102, 105], [Summon(), Summon()]);

        int Summon() => Server.OnProcess(new BattleGameSpawnBattleSummoned { skillTableIndex = skill, skillHitTableIndex = hit.Index })!.battleActorGuid;
    }

    [Fact]
    public void Without_the_rooms_word_nobody_is_hurt_and_a_new_master_gets_everybody_going()
    {
        Server.OnMultiplayChangeLeaderBroad(new() { SimulatorID = Me + 1 });
        room.Play(20);
        Assert.All(Rig.Actors, static actor => Assert.InRange(actor.Agent.MaxHP - actor.Agent.HP, 0, 1));
        room.Heard.Clear();
        room.Play(5);
        Assert.All(room.Heard, static record => Assert.Equal(Mine, record.OwnerGuid));

        Server.OnMultiplayChangeLeaderBroad(new() { SimulatorID = Me });
        room.Play(5);
        Assert.Equal([Mine, Others, Boss], room.Heard.Where(static record => record.Is((byte)IDs.BattleActorAttack)).Select(static record => record.OwnerGuid).Distinct().Order());
    }

    [Fact]
    public void A_master_who_was_cut_off_and_stays_master_gets_the_boss_going_again()
    {
        // The link breaks between the choice of his attack and its showing.
        room.Heard.Clear();
        while (!room.Heard.Exists(static record => record.Is((byte)IDs.BattleActorAttack) && record.OwnerGuid == Boss)) room.Step();
        room.IsDeaf = true;
        room.Play(10);
        room.IsDeaf = false;
        Server.OnMultiplayReconnected(new QelNotify.ServerReconnected { redirectType = eRedirect.multiplayClient });
        Server.OnMultiplayChangeLeaderBroad(new() { SimulatorID = Me });
        room.Heard.Clear();
        room.Play(10);
        Assert.Contains(room.Heard, static record => record.Is((byte)IDs.BattleActorSkillAffect) && record.OwnerGuid == Boss);
    }

    [Fact]
    public void Who_has_missed_attacks_of_the_boss_begins_the_next_like_everybody()
    {
        var boss = Rig.Actors.OfType<BattleActorForSeq>().Single();
        while (!room.Heard.Exists(IsBegun)) room.Step();
        var everybodys = Begun();
        boss.Random.VBNext(1);
        boss.SequenceParam.skillInfo!.Turn++;
        Server.OnMultiplayGameSyncEvent(new() { SyncInfoLists = [room.Heard.FindLast(IsBegun)!] });
        Server.Update();
        Assert.Equal(everybodys, Begun());

        static bool IsBegun(DeathMatchSyncInfo record) => record.Is((byte)IDs.BattleActorAttack) && record.OwnerGuid == Boss;
        (int, int, int) Begun() => (boss.SequenceParam.attackSequence, boss.Random.Seed, boss.SequenceParam.skillInfo!.Turn);
    }

    [Fact]
    public void Who_comes_back_joins_the_fight_alone_and_his_blows_count_at_once()
    {
        Qel.Logics.RoomReturn.Begin();
        Server.Request(new BattleGameGroupStart { local = true });
        // On a slow machine the snapshot comes in the same frame.
        Server.OnMultiplaySnapshotEvent(room.Fight.Snapshot(Me));
        room.Heard.Clear();
        while (!room.Heard.Exists(static record => record.Is((byte)IDs.BattleActorSkillAffect) && record is { OwnerGuid: Mine, TargetGuid: Boss })) room.Step();
        Assert.DoesNotContain(room.Heard, static record => record.Is((byte)IDs.BattleActorBattleEnter));
    }

    [Fact]
    public void A_member_in_the_background_is_absent_until_he_says_that_he_is_back()
    {
        var other = Qel.Logics.Battle.instance.GetPlayerInfo(Me + 1)!;
        foreach (int away in (int[])[0, 1, 0])
        {
            Server.OnMultiplayGameSyncEvent(new() { SyncInfoLists = [new() { Type = unchecked((sbyte)IDs.ApplicationState), OwnerGuid = Others, IntParam1 = away }] });
            Assert.Equal(away == 0, other.IsConnected);
        }
    }

    [Fact]
    public void A_member_who_was_forced_out_is_shown_the_defeat()
    {
        (Qel.Logics.Battle.instance.LeaderID, Qel.Flags.MultiplayGame.Instance.forceExit) = (Me + 1, true);
        UIManager.OpenUI<uBattleEnd>(eUIType.battle_End, static end => end!.OnBattleEnd());
        Rig.Until(static () => UIManager.GetUI(eUIType.battle_Result_Raid) is { IsOpen: true }, 10);
        Rig.Step(2);
        var texts = UIManager.GetUI(eUIType.battle_Result_Raid)!.GetComponentsInChildren<QelText>().Select(static label => label.text).ToList();
        Assert.Contains("Defeat", texts);
        Assert.DoesNotContain("Victory", texts);
    }

    [Fact]
    public void A_row_of_the_result_shows_like_rewards_on_one_card_and_keeps_none_of_its_last_player()
    {
        var row = UIManager.CreateUIObject<uBattleResult_Raid_Slot>(new SceneObject("result").Transform)!;
        var line = new RaidStatistic(Qel.Logics.Battle.instance.GetMyInfo()!, 0, 0, -1);
        row.Init(line, true, new() { Items = [new() { Id = ItemCode.RaidTicket, Count = 1 }, new() { Id = ItemCode.DeathMatchCoin, Count = 1 }], GameMoney = 5 });
        row.Init(line, true, new() { Items = [new() { Id = ItemCode.RaidTicket, Count = 30 }, new() { Id = ItemCode.RaidTicket, Count = 7 }] });
        var card = Assert.Single(row.GetComponentsInChildren<uBattleEntry_RewardSlot>());
        Assert.Contains(card.GetComponentsInChildren<Text>(), static label => label.Content.Contains("37", StringComparison.Ordinal));
    }

    public override void Dispose()
    {
        room.Dispose();
        base.Dispose();
    }

    private sealed class Echo : global::Server.Fights.IReferees, global::Server.Fights.IReferee
    {
        public bool IsReady => true;

        public global::Server.Fights.IReferee Open(RefereeSetUp setUp) => this;

        public RefereeReport Judge(RefereeCall heard) => new()
        {
            Records = heard.Records, Units = [new() { Actor = Boss, Hp = 1 }, new() { Actor = Mine, UserId = Me, IsATeam = true, Hp = 1 }],
        };

        public void Dispose() { }
    }
}
