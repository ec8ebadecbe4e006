using System.Collections;
using System.Numerics;
using BattleSystem;
using BattleSystem.Component;
using BattleSystem.Events;
using BattleSystem.Servers;
using Host;
using Qel.Events.ActiveSkill;
using Qel.Shared;
using QelMessenger;
using QelNotify.Battle;
using Hero = Qel.Objects.Hero;

/// <summary>Makes the units of the heroes on the player's side, and sends them to their starting places.</summary>
public partial class BattleHeroManager : BattleObjectManager<BattleHeroManager>
{
    private const string AllHeroes = "HeroAll";
    private const float ProgressFrom = 0.6f, ProgressSpan = 0.1f;
    private const int IdsOfParty = 10;

    private int checkCount;

    private static Qel.Logics.Battle Battle => Qel.Logics.Battle.instance;
    private static long MyId => Qel.Logics.User.MyId;
    private static List<long> Slots => Qel.Logics.Party.instance.GetPartyHeroes(BattleMode.Type);

    private static bool FieldsTeam =>
        BattleMode.IsRaid || BattleMode.Type is DungeonType.DeathMatch or DungeonType.Competition or DungeonType.GuildWar;

    /// <summary>The places of the player's party; in the grand arena each round has a start for either side.</summary>
    public static List<Vector3>? MyStartPlaces() =>
        Battle.GetStartPosition(BattleMode.Type == DungeonType.GrandArena ? 2 * Qel.Logics.Arena.instance.CurrentRound : 0) is { } start
        && start.GetPositions(MyId) is { Count: > 0 } places ? places : null;

    /// <summary>Whether a hero of the party that the player controls uses his ultimate, until its blow has been seen.</summary>
    public bool IsUltimateUnderWay => Living.Exists(static hero => hero.IsMyMainHero && hero.UsesUltimate);

    public List<Hero> GetBattleHeroes() => BattleMode.Type == DungeonType.GrandArena
        ? Qel.Logics.Party.instance.GetPartyHeroObjects(DungeonType.GrandArena, Qel.Logics.Arena.instance.CurrentRound)
        : Qel.Logics.Party.instance.GetPartyHeroObjectListOfDungeonType(BattleMode.Type);

    /// <summary>Asks for one hero in each frame, and calls back when all have come.</summary>
    public IEnumerator StartUpAsync(Action? callback, bool isRestart)
    {
        checkCount = 0;
        int needCount = 0;
        bool team = FieldsTeam;
        var slots = team
            ? Battle
                .GetMyTeamInfo()
                .SelectMany(static player => player.Heroes.Select((hero, slot) => (Hero: (Hero?)hero, slot, Owner: player.UserID)))
                .ToList()
            : [.. GetBattleHeroes().Take(GlobalVariable.maxPartyMember_).Select(static (hero, slot) => ((Hero?)hero, slot, MyId))];
        foreach (var (hero, slot, owner) in slots)
        {
            if (hero != null)
            {
                needCount++;
                DequeueAndSpawn(
                    hero,
                    slot,
                    isRestart,
                    Battle.GetFormation(owner, Battle.GetHeroPartyIndex(MyId, hero.HeroId), hero.HeroId)
                );
            }
            if (team) QelNotify.SceneLoading.Onprogress(ProgressFrom + ProgressSpan / slots.Count * needCount);
            yield return null;
        }
        while (checkCount < needCount) yield return null;
        callback?.Invoke();
    }

    public void DequeueAndSpawn(Hero hero, int heroIndex, bool isRestart, BattleArrayLine line) =>
        DequeueObject<BattleHero>(
            hero.Skin,
            unit =>
            {
                checkCount++;
                unit.SetHero(hero, heroIndex, line);
                unit.UnitTable = hero.UnitTable;
                if (isRestart)
                    Rendering.RenderManager.StopFade(unit.ModelData);
                else
                {
                    Preload(unit);
                    BattlePreloader.PreLoadPortrait(unit);
                }
                Battle.RegistBattleObject(hero.HeroId, unit);
                Place(unit, Vector3.Zero, Quaternion.Identity, BattleActor.ActorType.Hero, Battle.GetHeroPartyIndex(MyId, hero.HeroId));
            }
        );

    /// <returns>How many were sent.</returns>
    public int SpawnHeroesToStartPosition()
    {
        if (MyStartPlaces() is not { } places) return 0;
        var heroes = GetBattleHeroes();
        int sent = 0;
        for (int i = 0; i < Math.Min(heroes.Count, GlobalVariable.maxPartyMember_); i++)
        {
            if (BattleHero.SavedHpShare(heroes[i].HeroId) <= 0) continue;
            Send(heroes[i], places[Math.Min(i, places.Count - 1)], MyId, 0);
            sent++;
        }
        return sent;
    }

    public int SpawnHeroesToRaidTrigger() => SendTeam(
        (starts, i) => starts[(Battle.PartyID + i) % starts.Count].GetPositions(MyId), idStep: 0);

    public int SpawnHeroesToWorldRaidTrigger() => SendTeam(
        static (starts, i) => starts[i % starts.Count].GetPositions(Battle.Players.ElementAtOrDefault(i)), IdsOfParty);

    public ZORBattleObject? GetFirstPartyPositionHero() =>
        Slots.Select(Battle.GetBattleObject).FirstOrDefault(static unit => unit != null && !unit.IsDead);

    public ZORBattleObject? GetRandomHero()
    {
        var taken = Slots.FindAll(static id => id != 0);
        return taken.Count == 0
            ? null
            : Battle.GetBattleObject(taken[Dice.Range(0, Math.Min(taken.Count, GlobalVariable.maxPartyMember_))]);
    }

    public BattleHero? GetHero(long heroId) => WithId<BattleHero>(heroId);

    /// <param name="tag">"Hero1" for the first slot and so on, or "HeroAll".</param>
    public List<ZORBattleObject> GetHero(string tag) =>
        [.. InUse<BattleHero>(hero => tag == AllHeroes || tag == $"Hero{hero.HeroPos + 1}")];

    public void NotifyNextRoundRecoverEffect() =>
        ForeachAliveObject(static hero => hero.GainSkillPoints(ZORBattleObject.PointsForNextRound));
    public void NotifyRecoverSkillPoint() => ForeachAliveObject(static hero => hero.GainSkillPoints(ZORBattleObject.PointsForFallenAlly));

    // The manager listens for its heroes: the cooldown of every skill is told in every frame, and concerns none of them.
    protected override void OnCreated()
    {
        base.OnCreated();
        ClickUltimateSkill.Regist(OnClickUltimateSkill);
        ActiveSkillEvent.Regist(OnActiveSkillEvent);
        BattleHeroGridringShow.Regist(OnHeroGridringShow);
    }

    protected override void OnDestroyed()
    {
        ClickUltimateSkill.UnRegist(OnClickUltimateSkill);
        ActiveSkillEvent.UnRegist(OnActiveSkillEvent);
        BattleHeroGridringShow.UnRegist(OnHeroGridringShow);
        base.OnDestroyed();
    }

    private void OnClickUltimateSkill(IMessenger message)
    {
        if (message is ClickUltimateSkill click && GetHero(click.heroId) is { } hero) hero.ExcuteUltimateSkill(click.isManualControl);
    }

    private void OnActiveSkillEvent(IMessenger message)
    {
        if (message is not ActiveSkillEvent { EventType: ActiveSkillEventType.ClickActiveSkill } click) return;
        if (GetHero(click.UniqueId) is { } hero && hero.GetLayer() == click.Layer) hero.ExecuteActiveSkill(click.SkillIndex, true);
    }

    private void OnHeroGridringShow(IMessenger message)
    {
        if (message is BattleHeroGridringShow ring && BattleActorAgent.FindActor(ring.guid) is { Agent: BattleHero hero })
            hero.SetRingBits(ring.status, ring.add);
    }

    /// <summary>Where several parties fight, their heroes bring the ids by which everybody knows them.</summary>
    private static int SendTeam(Func<List<StartPosition>, int, List<Vector3>> placesOf, int idStep)
    {
        var level = Battle.GetLevelEventData();
        if (
            level == null
            || level.GetComponentsById(ComponentIDs.StartPosition).OfType<StartPosition>().ToList() is not { Count: > 0 } starts
        )
            return 0;
        int sent = 0;
        foreach (var (i, player) in Battle.GetMyTeamInfo().Index())
        {
            var places = placesOf(starts, i);
            foreach (var (slot, hero) in player.Heroes.Index())
            {
                if (hero == null || places.Count == 0 || Battle.GetBattleObject(hero.HeroId) == null) continue;
                int guid = i * idStep + player.HeroGuidList.ElementAtOrDefault(slot);
                if (idStep > 0 && QelDebug.Tracing) QelDebug.Log($"respawn  {guid}");
                Send(hero, places[Math.Min(slot, places.Count - 1)], player.UserID, guid);
                sent++;
            }
        }
        return sent;
    }

    private static void Send(Hero hero, Vector3 place, long userId, int guid)
    {
        var evt = BattleGameSpawnBattleHero.Pop();
        evt.heroID = hero.HeroId;
        evt.pos = place;
        evt.userId = userId;
        evt.battleActorGuid = guid;
        GameServer.Post(evt);
    }
}
