using Host;

/// <summary>The places where battles are fought. One without a scene of its own is the scenery of its name.</summary>
public static class BattlePlaces
{
    /// <summary>Sees to it that a scene of that name can be loaded, and hands the name back.</summary>
    public static string Define(string name)
    {
        if (!BundleSystem.Datas.BundleDescript.HasScene(name))
            Scenes.Define(name, () => ObjectText.Open($"place at=70,0,0 layer=10\n  + ModelRenderer Model=place/{name}", name));
        return name;
    }
}
