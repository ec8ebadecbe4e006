using System.Numerics;
using Host;
using Qel.Samples;
using Qel.Shared;

namespace Qel.Tools;

/// <summary>A battlefield with the player's party, for the windows that the game shows there: in the middle of a fight, or won.</summary>
static class GalleryBattle
{
    private const string Field = "meadow_honey", DuelField = "meadow_hill";

    private static readonly (float X, float Z)[] ranks = [(-.4f, .1f), (-1.85f, -.7f), (-1.5f, 2.3f), (-3.35f, -.5f), (-3.35f, 2.3f)];
    private static readonly (string Look, float X, float Z)[] foes =
        [("m_jelly_water_2002", 1.15f, -.6f), ("m_bat_wood_2023", 4.6f, 2.6f), ("m_jelly_wood_2003", 3.3f, -.3f), ("m_mushroom_fire_2006", 3, 2.4f)];

    private static readonly (float X, float Z)[] rivals = [(1.4f, -.4f), (3.1f, 2.5f), (3.7f, -.5f), (4.8f, 2.8f)];

    /// <summary>The place in the party of who prepares a spell while the first one strikes.</summary>
    private const int Caster = 3;

    /// <summary>Before a fight, and on the way through a stage, nobody has a bar.</summary>
    private static readonly Type[] beforeFight =
        [typeof(uBattleStart), typeof(uBattleWaveStart), typeof(uBattleMoving), typeof(uBattleBossStart), typeof(uBattleEnd)];

    /// <summary>Fighters stand open to the eye, as <see cref="FightPicture"/> draws them.</summary>
    private const float Cheer = .62f, HeroesTurn = 124, FoesTurn = 228;

    /// <param name="window">The window's kind or, of a part, its path.</param>
    public static bool Holds(string window) =>
        window.StartsWith("battle_", StringComparison.Ordinal) || window.StartsWith("uis/kor/battle/", StringComparison.OrdinalIgnoreCase);

    public static SceneObject Open(Type window)
    {
        if (window.IsAssignableTo(typeof(uBattleResult))) return Won(BossOf(window));
        var battle = new SceneObject("battle");
        string land = window == typeof(uPVPBattleVersus) ? DuelField : Field;
        var eye = Beside(land, window == typeof(uBattleBuffInfo) ? 1 : window == typeof(uBattleGuide_Pad) ? .45f : 0);
        var field = SceneObject.FindAll<ModelRenderer>().First(part => part.Model == "place/" + land);
        List<SceneObject> parts = [eye.SceneObject, field.SceneObject];
        string[] party = [.. Logics.Party.instance.GetPartyHeroes(DungeonType.Normal).Select(Logics.Hero.instance.GetHero)
            .OfType<Objects.Hero>().Select(static hero => hero.SkinTable!.Model)];
        List<SceneObject> heroes = [.. party.Zip(ranks, static (look, at) => Fighter(look, at.X, at.Z, HeroesTurn))];
        bool isOver = window == typeof(uBattleEnd);
        if (isOver) heroes.ForEach(static hero => Hold(hero, "win", Cheer));
        List<SceneObject> enemies = isOver ? []
            : window == typeof(uPVPBattleVersus)
                ? [.. Rivals(party).Zip(rivals, static (look, at) => Fighter(look, at.X, at.Z, FoesTurn))]
            : [.. foes.Select(static foe => Stage.Unit(foe.Look, new(foe.X, 0, foe.Z), FoesTurn, "idle").SceneObject)];
        parts.AddRange([.. heroes, .. enemies]);
        if (!beforeFight.Contains(window)) parts.AddRange(Fight(eye, heroes, enemies));
        foreach (var part in parts) part.Transform.SetParent(battle.Transform, keepWorldPlace: true);
        return battle;
    }

    /// <summary>The first hero strikes the first enemy, and everybody has his bar.</summary>
    private static IEnumerable<SceneObject> Fight(Camera eye, List<SceneObject> heroes, List<SceneObject> enemies)
    {
        const float OverHead = .02f;
        var sheet = new SceneObject("bars", ui: true) { Layer = (int)eLayer.UI };
        sheet.AddComponent<Canvas>().SortingLayer = "UI";
        foreach (var (i, unit) in heroes.Concat(enemies).Index())
        {
            var model = Art.Units.UnitModel.Build(Art.Units.UnitSpec.From(unit.Name), .6f);
            var head = eye.WorldToViewport(unit.Transform.Position + new Vector3(0, (model.Height + model.Hover) * model.Spec.Size + OverHead, 0));
            var row = UnitTable.table_.Values.First(row => UnitSkinTable.table_.FindData(row.Skin)?.Model == unit.Name);
            var place = new Vector2(head.X - .5f, head.Y - .5f) * BattleOverlays.Size;
            uHPBar.ShowSample(sheet.Transform, place, row.eBattleType, i >= heroes.Count, 1 - .17f * (i % 5));
        }
        if (heroes.Count > 0) Hold(heroes[0], "attack1", .62f);
        yield return sheet;
        if (heroes.Count > Caster) Hold(heroes[Caster], "casting1", .5f);
        if (heroes.Count > Caster) yield return Freeze("stroke/gather", heroes[Caster].Transform.Position, "D88AFF", .3f);
        if (heroes.Count > 0 && enemies.Count > 0)
            foreach (var part in Strike(heroes[0], enemies[0], eye, sheet.Transform)) yield return part;
        foreach (var (ring, unit) in ((string, SceneObject?)[])[("burst", heroes.FirstOrDefault()), ("aimed", enemies.FirstOrDefault())])
        {
            if (unit == null) continue;
            var effect = new SceneObject(ring).AddComponent<Effect>();
            (effect.Path, effect.Loop, effect.Length) = ("effect/gridring_" + ring, true, 9);
            effect.Transform.Position = unit.Transform.Position;
            effect.Play();
            yield return effect.SceneObject;
        }
    }

    /// <summary>The moment of the blow: the struck one is pressed together and thrown back.</summary>
    private static IEnumerable<SceneObject> Strike(SceneObject hero, SceneObject enemy, Camera eye, Transform sheet)
    {
        const float Thrown = .3f, Leans = 10, Edge = .42f, Chest = .62f, Moment = .13f;
        const string Gold = "FFD24A";
        bool isSoft = enemy.Name.StartsWith("m_", StringComparison.Ordinal);
        var met = enemy.Transform.Position + new Vector3(-Edge, Chest, -.1f);
        enemy.GetComponent<ModelRenderer>()!.Face = "pain";
        enemy.Transform.Position += new Vector3(Thrown, 0, 0);
        if (isSoft) enemy.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -Leans * MathF.PI / 180) * enemy.Transform.Rotation;
        enemy.Transform.LocalScale *= isSoft ? new Vector3(1.2f, .76f, 1.2f) : new Vector3(1.05f, .94f, 1.05f);
        var over = eye.WorldToViewport(met + new Vector3(.52f, isSoft ? .82f : 1.62f, 0));
        uDamage.ShowSample(sheet, new Vector2(over.X - .5f, over.Y - .5f) * BattleOverlays.Size, 1284);
        yield return Freeze("stroke/swing", hero.Transform.Position + new Vector3(.3f, .85f, 0), Gold, .16f);
        yield return Freeze("effect/hit_cut", met, Gold, Moment);
    }

    /// <summary>An effect to the right at one moment of its time.</summary>
    private static SceneObject Freeze(string path, Vector3 at, string tint, float moment)
    {
        var effect = new SceneObject(path).AddComponent<Effect>();
        (effect.Path, effect.Tint, effect.Speed) = (path, Color.Hex(tint), 0);
        (effect.Transform.Position, effect.Transform.Forward) = (at, Vector3.UnitX);
        effect.Play();
        effect.Time = moment;
        return effect.SceneObject;
    }

    /// <summary>A picture shows the moment that tells most.</summary>
    private static void Hold(SceneObject unit, string clip, float moment)
    {
        var movement = unit.GetComponent<Animator>()!;
        movement.Play(clip, normalizedTime: moment);
        movement.Speed = 0;
    }

    /// <summary>The camera of a fight keeps everybody beside what covers the left of its picture.</summary>
    /// <param name="covered">The share of a third of the picture that a window covers.</param>
    private static Camera Beside(string land, float covered) =>
        Stage.Open(land, new(0, 3.4f + 1.1f * covered, -8.9f - 3.5f * covered), new(-1.9f * covered, 1.05f + .15f * covered, 0), 31);

    // Nobody blinks in a picture.
    private static SceneObject Fighter(string look, float x, float z, float turn)
    {
        var unit = Stage.Unit(look, new(x, 0, z), turn, "ready");
        unit.Face = "calm";
        return unit.SceneObject;
    }

    private static IEnumerable<string> Rivals(string[] party) =>
        Logics.Hero.instance.HeroList.Select(static hero => hero.SkinTable!.Model).Distinct().Except(party);

    /// <summary>As the game shows the victor: from near, before what the place is known by, and in a raid before his boss.</summary>
    private static SceneObject Won(RaidBoss? beaten)
    {
        const float ToHero = 6.4f, ToBoss = 11, BossAside = 2, Before = 1.9f;
        var (land, turned) = beaten is { } raid ? (raid.Dungeon.DungeonResources, .318f) : (Field, .234f);
        var mark = Art.Scenery.Places.Build(land).Landmark;
        float side = MathF.Sign(mark.Z);
        var hero = new Vector3(mark.X - Before * side, 0, 0);
        var eye = hero + new Vector3(-1.5f * side, 1.8f, -ToHero * side);
        var ahead = Vector3.Transform(hero + .95f * Vector3.UnitY - eye, Matrix4x4.CreateRotationY(turned));
        var level = Vector3.Normalize(ahead with { Y = 0 });
        var behind = eye + ToBoss * level - BossAside * Vector3.Cross(Vector3.UnitY, level);
        float turn = MathF.Atan2(-level.X, -level.Z) * 180 / MathF.PI;
        var battle = new SceneObject("battle");
        var camera = Stage.Open(land, eye, eye + ahead, 30);
        var field = SceneObject.FindAll<ModelRenderer>().First(part => part.Model == "place/" + land);
        var victor = Logics.Hero.instance.GetHero(Logics.Party.instance.GetPartyHeroes(DungeonType.Normal)[0])!;
        var winner = Stage.Unit(victor.SkinTable!.Model, hero, turn, "win");
        List<SceneObject> parts = [camera.SceneObject, field.SceneObject, winner.SceneObject];
        if (beaten is { } boss) parts.Add(Stage.Unit(boss.Skin.Model, behind with { Y = 0 }, turn, "groggy").SceneObject);
        foreach (var part in parts) part.Transform.SetParent(battle.Transform, keepWorldPlace: true);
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
