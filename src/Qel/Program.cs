using Host;
using Host.Desktop;
using Qel.Samples;

World.Reset();
Log.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
var list = new DrawList();
if (args.Length < 2) FlatSample.Fill(list);
Window.Run(new WindowOptions { Title = "Qel", Script = args.Length > 0 ? args[0] : null }, list, () =>
{
    var eye = new SceneObject("eye") { Tag = "MainCamera" }.AddComponent<Camera>();
    eye.FieldOfView = 34;
    eye.Background = Color.Hex("8AA0C8");
    eye.Transform.Position = new(.1f, 1.3f, -4.9f);
    eye.Transform.LookAt(new(.1f, 1.42f, 0));
    new SceneObject("town").AddComponent<ModelRenderer>().Model = "place/town";
    string[] names = ["hero?seed=420&class=knight&element=water", "hero?seed=421&class=mage&element=fire", "hero?seed=422&class=priest&element=light", "golem?element=wood&size=1.2", "imp?element=fire", "jelly?element=water"];
    for (int i = 0; i < names.Length; i++)
    {
        var unit = new SceneObject(names[i]).AddComponent<ModelRenderer>();
        unit.Model = "unit/" + names[i];
        unit.Transform.Position = new((i - 2.5f) * 1.2f, 0, i * 1.4f);
        unit.Transform.WorldAngles = new(0, 180 + 20, 0);



    }
});
