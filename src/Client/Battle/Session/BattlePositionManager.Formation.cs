using System.Numerics;
using BattleSystem.Component;
using Host;
using Qel.Shared;

// A node for each slot of the party, around a centre that moves with it.
public partial class BattlePositionManager
{
    public const float heroFormationRadius_ = 3.5f;

    private const string CentreName = "heroFormationCenter";
    private const float NearLimit = 9999; // squared

    private readonly List<Transform> heroFormation_ = [];
    private Transform? heroFormationCenter_;

    private static List<ZORBattleObject> Living => BattleHeroManager.instance == null ? [] : BattleHeroManager.instance.AliveObjects;
    private static DungeonType Content => Qel.Logics.Dungeon.instance.BattleDungeonType;

    protected override void OnLateFrame()
    {
        if (heroFormationCenter_ != null) heroFormationCenter_.Position = GetCenterPositionByHero();
    }

    public void SetFormation()
    {
        if (heroFormationCenter_ == null) heroFormationCenter_ = Transform.Find(CentreName);
        if (heroFormationCenter_ == null) heroFormationCenter_ = new SceneObject(CentreName, SceneObject).Transform;
        if (heroFormation_.Count > 0) return;
        foreach (var offset in OffsetsBy(heroSpawnPositions_[0]))
        {
            var node = new SceneObject("p" + heroFormation_.Count, heroFormationCenter_.SceneObject).Transform;
            node.LocalPosition = offset;
            heroFormation_.Add(node);
        }
    }

    /// <summary>Where the hero belongs; the origin for one who isn't of the party.</summary>
    public Vector3 GetHeroFormation(ZORBattleObject hero) =>
        hero is BattleHero { HeroPos: var slot }
        && slot < heroFormation_.Count
        && Qel.Logics.Party.instance.GetPartyHeroes(Content).Contains(hero.HeroId)
            ? heroFormation_[slot].Position
            : Vector3.Zero;

    public static Vector3 GetCenterPositionByHero()
    {
        var heroes = Living;
        if (heroes.Count == 0) return Vector3.Zero;
        var leader = heroes[0];
        foreach (var hero in heroes)
        {
            if (hero.IsMyMainHero && ClassOf(hero) < ClassOf(leader)) leader = hero;
        }
        var centre = new PartyCentre(leader.Transform.Position);
        foreach (var hero in heroes)
        {
            if (hero.IsMyMainHero) centre.Add(hero.Transform.Position);
        }
        return centre.Point;
    }

    private static ZORBattleObject? Nearest<T>(Vector3 point, T wanted, Func<ZORBattleObject, T, bool> fits)
    {
        ZORBattleObject? found = null;
        float least = NearLimit;
        foreach (var hero in Living)
        {
            float distance = Vector3.DistanceSquared(hero.Transform.Position, point);
            if (distance < least && fits(hero, wanted)) (found, least) = (hero, distance);
        }
        return found;
    }

    private static Vector3[] OffsetsBy(BattleObjectPositionInfo layout) =>
        layout.GetOffsets(Qel.Logics.Party.instance.GetPartyHeroObjectListOfDungeonType(Content));

    private static BattleType ClassOf(ZORBattleObject hero) => hero.BattleActor.BattleType;
}
