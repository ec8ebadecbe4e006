using System.Collections;
using System.Diagnostics;
using System.Globalization;
using System.Text;
using BattleSystem;
using BattleSystem.Component;
using DesignConfig;
using Halvex;
using Host;
using Qel;
using Qel.Flags.Logic;
using Qel.Patch;
using Qel.Scene;
using Qel.Shared;
using Qel.Tables;
using Logics = Qel.Logics;

namespace Client.Tests.Battle;

/// <summary>
/// Battles in the real battle scene, with the real packs, but without window, log-in or server. It knows nothing of
/// the test runner, so that measurements can use it too. The world must be empty and the packs in place.
/// </summary>
public sealed class BattleRig : IAssetSource, IDisposable
{
    public const float Frame = 1 / 30f;
    public const int FirstStage = 10101;

    private const long PlayerId = 7;
    private const int PartySlots = 9;

    /// <summary>Sparring borrows this dungeon, and the kinds of its row that are no bosses and that no level uses.</summary>
    private const int SparringStage = FirstStage, FirstSparringKind = 9;

    private readonly ThreadlessFlow flow = new();
    private string? ownLevel;
    private long lastHeroId;

    public BattleRig()
    {
        GameStart.Run();
        SceneManager.instance!.StartScene = eScene.None;
        Step();
        Hub.Instance = new Hub();
        Hub.Instance.Attach(flow);
        flow.Start();
        new EntryTicketUseReq().Bind((EntryTicketUseReq request) => new EntryTicketUseResp { Result = GrantsEntry }.InResponseOf(request).Post());
        new WorldRaidStartCompleteReq().Bind((WorldRaidStartCompleteReq request) => new WorldRaidStartCompleteResp { Result = GrantsEntry }.InResponseOf(request).Post());
        BuiltIn.Add(this);
        DataHost.DocumentsFolder = static () => Path.Combine(AppContext.BaseDirectory, "World") + "/";
        Run(TableManager.CoLoadTables());
        StringTable.Init(eLocalize.eng);
        QelNotify.Login.EndTablePatch.OnEndTablePatch(true);
        Run(PatchSystem.CoPrepareAllBundles());
        AuthNetwork.CompleteAuth(new AuthResp { UserId = PlayerId, ServerTime = new(2024, 5, 15, 12, 0, 0, DateTimeKind.Utc) });
        Logics.User.instance.SetUserInfo(new() { Profile = new() { Id = PlayerId, Nickname = "Tester", Level = 1 }, Energy = 60 });
        ReceiveLogicData.SetReceived(eDataType.Mastery);
        SetParty(StartingParty);
    }

    /// <summary>The units of a new player's heroes.</summary>
    public static int[] StartingParty => [101, 201, 301, 401, 501];

    /// <summary>What the server says when the first round is paid for.</summary>
    public bool GrantsEntry { get; set; } = true;

    /// <summary>How many it has stepped.</summary>
    public int Frames { get; private set; }

    public StageBattleGame Game => (StageBattleGame)BattleGame.Instance!;

    /// <summary>All units, in the order in which they came.</summary>
    public IEnumerable<BattleActor> Actors => Game.BattleActorAgent.Actors.Values;
    public BattleHero[] Heroes => [.. Actors.Select(static actor => actor.Agent).OfType<BattleHero>()];
    public BattleMonster[] Monsters => [.. Actors.Select(static actor => actor.Agent).OfType<BattleMonster>()];

    /// <summary>The party of the next battle: new heroes of these units, all alike in growth.</summary>
    public void SetParty(int[] units, int level = 1, int evolve = 1) =>
        SetParty([.. units.Select(unit => new Hero { Unit = unit, Level = level, Evolve = evolve })]);

    /// <summary>The heroes get their ids here, and stand in the slots from the front.</summary>
    public void SetParty(params Hero[] heroes)
    {
        List<long> slots = [.. heroes.Select(hero => NewHero(hero).HeroId), .. new long[PartySlots - heroes.Length]];
        Logics.Party.instance.SetPartyList([new HeroParty { Type = PartyType.Common, Index = 0, Heroes = slots }]);
        Logics.Party.instance.SetContentsPartyIndex([.. Enum.GetValues<DungeonType>().Select(static type => new PartyContentsIndex { PType = Logics.Party.GetPartyType(type) })]);
    }

    public Qel.Objects.Hero NewHero(Hero record)
    {
        record.HeroId = ++lastHeroId;
        Logics.Hero.instance.AddHero(record, false);
        return Logics.Hero.instance.GetHero(record.HeroId)!;
    }

    /// <summary>As the player can choose it in a battle; it holds for later ones too.</summary>
    public void CastAllSkills() => QelNotify.Battle.SetAutoSkill.OnSetAutoSkill(SkillSystem.SkillAutoLevel.Full);

    /// <summary>Goes into a dungeon, also out of another battle, and returns when its first fight has begun.</summary>
    public void Begin(int dungeon = FirstStage, int seed = 1)
    {
        Enter(dungeon, seed);
        Until(() => Game.IsBattleProcessAction);
    }

    /// <summary>The same, but returns as soon as the battle exists. A level's text takes the place of the dungeon's own.</summary>
    public void Enter(int dungeon = FirstStage, int seed = 1, string? level = null)
    {
        ownLevel = level;
        Load(dungeon, seed);
    }

    /// <summary>Three decks of these units against a boss with his sequence; returns as soon as the battle exists.</summary>
    public void EnterWorldRaid(int dungeon, int[] units, int level = 1, int evolve = 1, int seed = 1)
    {
        var heroes = units.Select(unit => new HeroProfile { HeroId = NewHero(new() { Unit = unit, Level = level, Evolve = evolve }).HeroId }).ToList();
        var decks = heroes.Index().GroupBy(static hero => hero.Index % Qel.Objects.GroupParty.DeckCount, static hero => hero.Item);
        Logics.WorldRaid.instance.MyWorldRaidTeam.Set(new() { PartyList = [.. decks.Select(static deck => new GrandArenaDeckInfo { PartyList = [.. deck] })] });
        Enter(dungeon, seed);
        // Only now: the scene before has forgotten all players when it went.
        Logics.Battle.instance.AddMyWorldRaidInfo();
        BattleSystem.Servers.GameServer.Instance!.MasterServer = true;
        Game.Machine.Remove(BattleSystem.Actions.Game.IDs.Result);
        Game.Machine.Add(new UnreportedResult());
    }

    /// <summary>The party against these units, in one round on wide flat ground; returns when the fight has begun.</summary>
    public void Spar(int[] monsters, int level = 1, int seed = 1)
    {
        var row = BattleLevelTable.GetData(SparringStage);
        var kinds = monsters.Distinct().ToList();
        for (int i = 0; i < kinds.Count; i++) typeof(BattleLevelTable).GetProperty("MonIdx" + (FirstSparringKind + i))!.SetValue(row, kinds[i]);
        var text = new StringBuilder("""
            sparring
              + LevelEventData
              starts
                start at=66,0,0 turn=0,90,0
                  + StartPosition
              rounds
                round at=70,0,0 turn=0,90,0
                  + RoundTrigger heroCenterPosition_=0,0,-3.5
                  wave
                    + Wave

            """);
        for (int i = 0; i < monsters.Length; i++)
        {
            text.AppendLine(CultureInfo.InvariantCulture, $"        monster at={(i % 5 + 1) / 2 * (i % 5 % 2 * 3 - 1.5f)},0,{2.5f + i / 5 * 1.2f}");
            text.AppendLine(CultureInfo.InvariantCulture, $"          + WaveMonster kind={FirstSparringKind + kinds.IndexOf(monsters[i])}");
        }
        (var usual, row.NomalLv) = (row.NomalLv, (short)level);
        Enter(SparringStage, seed, text.ToString());
        Until(() => Game.IsBattleProcessAction);
        row.NomalLv = usual;
    }

    /// <summary>The same for a battle whose players are known beforehand. They are added when the last battle has forgotten its own.</summary>
    public void Begin(int dungeon, Action addPlayers)
    {
        ownLevel = null;
        Load(dungeon, 1, addPlayers);
        Until(() => Game.IsBattleProcessAction);
    }

    /// <summary>Plays until the battle is closed, and answers whether it was won.</summary>
    public bool Finish(float seconds = 900)
    {
        Until(() => Game.IsBattleResultAction, seconds);
        Until(static () => BattleSceneCloser.instance is { IsWin: true } or { LoseReason: not BattleSystem.Events.LoseReason.None });
        return BattleSceneCloser.instance!.IsWin;
    }

    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++, Frames++)
        {
            // No server is there to hear how a battle ended.
            if (UIManager.GetUI(eUIType.battle_End) is { IsShow: true } end) UIManager.CloseUI(end);
            World.Step(Frame);
            while (flow.TryDispatchAll() > 0) { }
        }
    }

    public void Play(float seconds) => Step((int)MathF.Ceiling(seconds / Frame));

    /// <summary>Throws, and says how the battle stands, when it hasn't happened after so many seconds of the game.</summary>
    public void Until(Func<bool> happened, float seconds = 120)
    {
        for (float passed = 0; !happened(); passed += Frame)
        {
            if (passed > seconds) throw new TimeoutException("It didn't happen. " + this);
            Step();
        }
    }

    /// <summary>Changes with every point of health of every unit.</summary>
    public int Checksum() => Actors.Aggregate(17, static (sum, actor) => unchecked(sum * 31 + actor.Agent.HP));

    public override string ToString() => BattleGame.Instance == null ? "There is no battle." : string.Join('\n', Actors
        .Select(static a => $"{a.Name} at {a.Transform.Position:F1} in {a.Machine.Current?.GetType().Name} with {a.Agent.HP}/{a.Agent.MaxHP}")
        .Prepend($"Round {Game.BattleInfo.roundIdx + 1} is in {Game.Machine.Current?.GetType().Name} with {Game.BattleInfo.groupEnemyCount} enemies left."));

    public void Dispose() => Hub.Instance.Stop();

    object? IAssetSource.Load(string path, Type kind) =>
        ownLevel != null && path.StartsWith(LevelPatterns.Folder, StringComparison.Ordinal) ? ObjectText.Template(ownLevel, path) : null;

    private void Load(int dungeon, int seed, Action? between = null)
    {
        var (scenes, before) = (SceneManager.instance!, BattleGame.Instance);
        Until(() => !scenes.transaction);
        Logics.Dungeon.instance.SetDungeonReady(dungeon, false);
        var place = new GlobalPropertiesConfig.BattleLoadInfo { battleMap = DungeonTable.GetData(dungeon).DungeonResources };
        scenes.ChangeScene(eScene.battle, eMainViewType.None, place, ignoreSceneCheck: true);
        if (between != null) Until(static () => BattleGame.Instance == null);
        between?.Invoke();
        Until(() => BattleGame.Instance != null && !ReferenceEquals(BattleGame.Instance, before));
        Dice.Seed(seed);
    }

    private sealed class UnreportedResult : BattleSystem.Actions.Game.BossRaidResult
    {
        public override bool OnEnter(object? data)
        {
            StopFight();
            return true;
        }
    }

    // Files are read in real time.
    private void Run(IEnumerator task)
    {
        var running = SceneManager.instance!.StartTask(task)!;
        for (long began = Stopwatch.GetTimestamp(); !running.Done; Step())
        {
            if (Stopwatch.GetElapsedTime(began).TotalSeconds > 60) throw new TimeoutException("The files didn't come.");
        }
    }
}
