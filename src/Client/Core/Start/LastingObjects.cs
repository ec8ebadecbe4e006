using Host;
using Qel;
using Qel.Patch;
using Qel.Thread;
using Telmo.OfferKit;

/// <summary>What the first scene leaves to all others.</summary>
internal static class LastingObjects
{
    public static void Make()
    {
        Make<CoroutineSystem>();
        Make<ThreadSystem>();
        Make<ServerConnectionInfo>();
        Make<PatchSystem>();
        Make<OfferKitSystem>();
        Make<PushAgent>();
        Make<GlintManager>();
        Make<LineEffectManager>();
        InterfaceRoot.Make();
        Models();
        // Last, since its managers look for the others.
        Make<DontDestroyOnLoadObject>();
    }

    private static void Models()
    {
        var models = new SceneObject(nameof(KnightContainer));
        models.Persist();
        // The container says at its creation who it is for.
        models.SetActive(false);
        models.AddComponent<KnightContainer>().globalContainer = true;
        models.SetActive(true);
    }

    private static void Make<T>() where T : Component, new()
    {
        var o = new SceneObject(typeof(T).Name);
        o.Persist();
        o.AddComponent<T>();
    }
}
