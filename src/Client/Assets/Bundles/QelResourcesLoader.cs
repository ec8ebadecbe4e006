using Host;

/// <summary>Advances every load by one step a frame.</summary>
[Pending("loading assets out of bundles")]
public class QelResourcesLoader : QelScenelet
{
    private static QelResourcesLoader? loader;

    public static void Setup(SceneObject owner, int count) => loader = owner.AddComponent<QelResourcesLoader>();
}
