using System.Numerics;
using Host;
using Qel.Samples;
using Qel.Shared;

namespace Qel.Tools;

/// <summary>A battlefield with the player's party, for the windows that the game shows there: in the middle of a fight, or won.</summary>
static class GalleryBattle
{
    private const string Field = "meadow_honey";

    private static readonly (float X, float Z)[] ranks = [(-.5f, .1f), (-1.8f, -.7f), (-1.45f, 1.4f), (-3.35f, -.2f), (-3.05f, 1.4f)];
    /// <summary>Who has won stands left of the result, and two look past him.</summary>
    private static readonly (float X, float Z)[] victors = [(-1.3f, -.3f), (-2.55f, 1.3f), (-.82f, 1.5f)];
    private static readonly (string Look, float X, float Z)[] foes =
        [("m_jelly_water_2002", 1.3f, -.5f), ("m_bat_wood_2023", 1.6f, 1), ("m_jelly_wood_2003", 2.5f, .1f), ("m_mushroom_fire_2006", 3.5f, .9f)];

    /// <param name="window">Its kind or, of a part, its path.</param>
    public static bool Holds(string window) =>
        window.StartsWith("battle_", StringComparison.Ordinal) || window.StartsWith("uis/kor/battle/", StringComparison.OrdinalIgnoreCase);

    public static SceneObject Open(Type window)
    {
        bool isWon = window.IsAssignableTo(typeof(uBattleResult));
        if (BossOf(window) is { } beaten) return Raid(beaten);
        var battle = new SceneObject("battle");
        var eye = isWon
            ? Stage.Open(Field, new(0, 1.25f, -4.9f), new(0, 1.12f, 0), 31)
            : Stage.Open(Field, new(0, 2.7f, -8.3f), new(0, 1.24f, 0), 31);
        var field = SceneObject.FindAll<ModelRenderer>().First(static part => part.Model == "place/" + Field);
        List<SceneObject> parts = [eye.SceneObject, field.SceneObject];
        string[] party = [.. Logics.Party.instance.GetPartyHeroes(DungeonType.Normal).Select(Logics.Hero.instance.GetHero)
            .OfType<Objects.Hero>().Select(static hero => hero.SkinTable!.Model)];
        foreach (var (look, (x, z)) in party.Zip(isWon ? victors : ranks))
            parts.Add(Stage.Unit(look, new(x, 0, z), isWon ? 180 - 10 * x : 96, isWon ? "proud" : "idle").SceneObject);
        if (!isWon)
            foreach (var (look, x, z) in foes) parts.Add(Stage.Unit(look, new(x, 0, z), 264, "idle").SceneObject);
        foreach (var part in parts) part.Transform.SetParent(battle.Transform, keepWorldPlace: true);
        return battle;
    }

    /// <summary>As the game shows the victor of a raid: from near, before his boss and what the place is known by.</summary>
    private static SceneObject Raid(RaidBoss boss)
    {
        const float ToHero = 6.4f, ToBoss = 11, BossAside = 2, Turned = .278f, Before = 1.9f;
        string land = boss.Dungeon.DungeonResources;
        var mark = Art.Scenery.Places.Build(land).Landmark;
        float side = MathF.Sign(mark.Z);
        var hero = new Vector3(mark.X - Before * side, 0, 0);
        var eye = hero + new Vector3(-1.5f * side, 1.8f, -ToHero * side);
        var ahead = Vector3.Transform(hero + .95f * Vector3.UnitY - eye, Matrix4x4.CreateRotationY(Turned));
        var level = Vector3.Normalize(ahead with { Y = 0 });
        var behind = eye + ToBoss * level - BossAside * Vector3.Cross(Vector3.UnitY, level);
        float turn = MathF.Atan2(-level.X, -level.Z) * 180 / MathF.PI;
        var battle = new SceneObject("battle");
        var camera = Stage.Open(land, eye, eye + ahead, 30);
        var field = SceneObject.FindAll<ModelRenderer>().First(part => part.Model == "place/" + land);
        var victor = Logics.Hero.instance.GetHero(Logics.Party.instance.GetPartyHeroes(DungeonType.Normal)[0])!;
        var body = Stage.Unit(boss.Skin.Model, behind with { Y = 0 }, turn, "groggy");
        body.Transform.LocalScale = new(1.2f);
        foreach (var part in (SceneObject[])[camera.SceneObject, field.SceneObject, body.SceneObject,
            Stage.Unit(victor.SkinTable!.Model, hero, turn, "win").SceneObject])
            part.Transform.SetParent(battle.Transform, keepWorldPlace: true);
        return battle;
    }

    /// <summary>The result of a raid stands where its boss was fought.</summary>
    private static RaidBoss? BossOf(Type window)
    {
        if (window == typeof(uBattleResult_WorldRaid)) SampleWorldRaid.Enter();
        if (window == typeof(uBattleResult_WorldRaid)) return Logics.WorldRaid.instance.OpenDungeon is { } dungeon ? new(dungeon) : null;
        return window == typeof(uBattleResult_GuildRaid) ? Logics.GuildRaid.instance.Boss
            : window == typeof(uBattleResult_Raid) && Logics.Raid.instance.SelectedTable is { } row ? RaidBoss.Of(row, 0)
            : null;
    }
}
