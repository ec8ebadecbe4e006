using Host;

namespace Qel.Samples;

/// <summary>Five heroes against five monsters in the middle of a fight; also what frames are timed with.</summary>
static class BattleSample
{
    public static void Open()
    {
        Stage.Open("meadow", new(0, 3.55f, -10.2f), new(0, 1.12f, 1), 31);
        (string Look, float X, float Z, string Clip)[] heroes =
        [
            ("hero?seed=420&class=knight&element=water", -.55f, .1f, "sword/attack1"), ("hero?seed=403&class=guard&element=wood", -1.75f, 2.6f, "idle"),
            ("hero?seed=421&class=mage&element=fire", -2.05f, -1, "staff/skill1"), ("hero?seed=405&class=ranger&element=light", -3.95f, 2.6f, "bow/attack1"),
            ("hero?seed=408&class=priest&element=light", -4.35f, .1f, "idle"),
        ];
        (string Look, float X, float Z)[] monsters =
            [("imp?seed=31&element=fire", 1.05f, .1f), ("jelly?seed=12&element=water", 2.15f, -1.2f), ("golem?seed=5&element=wood&size=1.3", 3, 2.6f), ("mushroom?seed=8&element=dark", 3.55f, -.2f), ("bat?seed=9&element=dark", 4.75f, 1.4f)];
        foreach (var (look, x, z, clip) in heroes) Stage.Unit(look, new(x, 0, z), 124, clip);
        foreach (var (look, x, z) in monsters) Stage.Unit(look, new(x, 0, z), 236, "hit");
        Play("fire", 3, .6f, 2);
        Play("cast", -2.05f, -1, 1);
        Play("slash", .4f, .1f, 1);
    }

    private static void Play(string path, float x, float z, float size)
    {
        var effect = new SceneObject(path).AddComponent<Effect>();
        (effect.Path, effect.Loop, effect.Length, effect.Size) = (path, true, 1.5f, size);
        effect.Transform.Position = new(x, 0, z);
        effect.Play();
    }
}
