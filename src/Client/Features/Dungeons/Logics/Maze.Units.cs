using BattleSystem;
using Halvex;
using Qel.Events.Hero;
using Qel.Shared;
using QelMessenger;

namespace Qel.Logics;

/// <summary>What units keep from one battle of a run to the next: health and gauge, each as a share of its maximum.</summary>
public partial class Maze
{
    public static class StatusType
    {
        public const byte HP = 0, SP = 1;
    }

    /// <summary>The units of one side. Whoever is asked for the first time is unhurt.</summary>
    private sealed class Side(bool keepsGauge)
    {
        private readonly Dictionary<long, float[]> states = [];
        private List<MazeHero> records = [];

        public float[] this[long id] => states.TryGetValue(id, out float[]? state) ? state : states[id] = [1, 0];

        public List<MazeHero> Read()
        {
            foreach (var record in records)
            {
                record.Hp = this[record.HeroId][StatusType.HP];
                if (keepsGauge) record.Gauge = this[record.HeroId][StatusType.SP];
            }
            return records;
        }

        public void Write(List<MazeHero>? list)
        {
            foreach (var record in records = list ?? [])
            {
                this[record.HeroId][StatusType.HP] = record.Hp;
                if (keepsGauge) this[record.HeroId][StatusType.SP] = record.Gauge;
            }
        }

        /// <summary>From now on the unit is reported too.</summary>
        public void List(long id)
        {
            if (!records.Exists(record => record.HeroId == id)) records.Add(new() { HeroId = id });
        }

        public void Add(long id) => states.TryAdd(id, [1, 0]);
        public bool Has(long id) => states.ContainsKey(id);
        public void Remove(long id) => states.Remove(id);
        public void Clear() => states.Clear();
    }

    private readonly Side heroStatusList_ = new(keepsGauge: false), enemyHeroStatusList_ = new(keepsGauge: true);
    private readonly Side monsterStatusList_ = new(keepsGauge: false);

    /// <summary>Whether no save is on its way.</summary>
    public bool PossibleSave { get; set; } = true;

    public List<MazeHero>? HeroList { get => heroStatusList_.Read(); set => heroStatusList_.Write(value); }
    public List<MazeHero>? EnemyHeroList { get => enemyHeroStatusList_.Read(); set => enemyHeroStatusList_.Write(value); }
    public List<MazeHero>? MonsterList { get => monsterStatusList_.Read(); set => monsterStatusList_.Write(value); }

    public static long GetMonsterId(int dungeonIndex, int spawnGuid) => (long)spawnGuid << 32 | (uint)dungeonIndex;

    public float GetHeroStatus(long heroId, int statusType) => heroStatusList_[heroId][statusType];
    public float GetEnemyStatus(long heroId, int statusType) => enemyHeroStatusList_[heroId][statusType];
    public float GetMonsterStatus(long monsterId, int statusType) => monsterStatusList_[monsterId][statusType];
    public float GetMonsterStatus(int dungeonIndex, int spawnGuid, out long monsterId, int statusType) =>
        GetMonsterStatus(monsterId = GetMonsterId(dungeonIndex, spawnGuid), statusType);

    public void SetHeroStatus(long heroId, float value, int statusType) => heroStatusList_[heroId][statusType] = value;

    public void AddHero(long heroId) => heroStatusList_.Add(heroId);
    public void DeleateHero(long heroId) => heroStatusList_.Remove(heroId);

    public bool IsContainsHero(long heroId) => heroStatusList_.Has(heroId);
    public bool IsDieHero(long heroId) => IsContainsHero(heroId) && GetHeroStatus(heroId, StatusType.HP) <= 0;

    /// <summary>The heroes after a battle, healed if the spot does that. The fallen stay fallen.</summary>
    public List<MazeHero> GetEndHeroList()
    {
        var (heroes, spot) = (heroStatusList_.Read(), MazeSpotTable.GetData(MazeSpotId));
        if (spot.eEventType != EventType.Hp) return heroes;
        return heroes.ConvertAll(hero => new MazeHero
        {
            HeroId = hero.HeroId,
            Gauge = hero.Gauge,
            Hp = hero.Hp > 0 ? Math.Min(1, hero.Hp + spot.EventValue1 * 0.01f) : 0,
        });
    }

    /// <summary>Notes what the closing battle has left of the party, and tells the server who is hurt.</summary>
    public void SaveAllobjectStatus()
    {
        if (Dungeon.instance.BattleDungeonType != DungeonType.Maze || BattleGame.Instance is not { } game) return;
        var allies = game
            .BattleActorAgent.Actors.Values.Where(static actor => actor != null && actor.Agent is BattleHero)
            .Select(static actor => actor.Agent)
            .ToList();
        List<MazeHero> hurt = [];
        foreach (long id in Party.instance.GetPartyHeroes(DungeonType.Maze).Where(IsContainsHero))
        {
            // Who has fallen may have left the field already.
            float share = allies.Find(unit => unit.HeroId == id) is { MaxHP: > 0 } standing
                ? Math.Clamp((float)standing.HP / standing.MaxHP, 0, 1)
                : 0;
            SetHeroStatus(id, share, StatusType.HP);
            heroStatusList_.List(id);
            if (share < 1) hurt.Add(new() { HeroId = id, Hp = share });
        }
        if (!PossibleSave) return;
        QelDebug.LogWarning($"저장 요청 영웅저장 :{hurt.Count} 적 영웅저장 :0");
        Coroutine.Start(task => ProtocolLobby.OnMazeUpdateReq(task, hurt, [], []));
    }

    public void Resist() => HeroEvent.Regist(OnAddHero);

    public void UnResist() => HeroEvent.UnRegist(OnAddHero);

    private void OnAddHero(IMessenger message)
    {
        if (message is HeroEvent { heroEventType: HeroEventType.DeleteHero } gone) DeleateHero(gone.heroId);
        else if (message is HeroEvent { heroEventType: HeroEventType.AddHero } come) AddHero(come.heroId);
    }

    private void ForgetUnits()
    {
        heroStatusList_.Clear();
        enemyHeroStatusList_.Clear();
        monsterStatusList_.Clear();
    }
}
