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
}
