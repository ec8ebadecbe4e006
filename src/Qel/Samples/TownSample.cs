using Host;

namespace Qel.Samples;

static class TownSample
{
    public static void Open()
    {
        var eye = new SceneObject("eye") { Tag = "MainCamera" }.AddComponent<Camera>();
        eye.FieldOfView = 34;
        eye.Transform.Position = new(.1f, 1.3f, -4.9f);
        eye.Transform.LookAt(new(.1f, 1.42f, 0));
        new SceneObject("town").AddComponent<ModelRenderer>().Model = "place/town";
        string[] names = ["hero?seed=420&class=knight&element=water", "golem?element=wood&size=1.2", "imp?element=fire"];
        string[] effects = ["fire", "heal", "x/hit", "ice", "thunder", "explosion", "cast", "poison", "slash", "other"];
        for (int i = 0; i < names.Length; i++)
        {
            var unit = new SceneObject(names[i]).AddComponent<ModelRenderer>();
            unit.Model = "unit/" + names[i];
            unit.Transform.Position = new((i - 1f) * 1.2f, 0, i * 1.4f);
            unit.Transform.WorldAngles = new(0, 180 + 20, 0);
        }
        for (int i = 0; i < effects.Length; i++)
        {
            var effect = new SceneObject(effects[i]).AddComponent<Effect>();
            effect.Path = effects[i];
            effect.Loop = true;
            effect.Length = 1.5f;
            effect.Transform.Position = new((i % 5 - 2) * 1.8f, 0, 1 + i / 5 * 4);
            effect.Play();
        }
        Sounds.Play("bgm/town", loop: true);
        Sounds.Play("click");
    }
}
