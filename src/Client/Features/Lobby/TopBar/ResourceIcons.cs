using Host;

/// <summary>The pictures of what the player pays with, for templates, which are made before the shared catalogue is there.</summary>
internal static class ResourceIcons
{
    private static readonly List<Sprite?> all = CommonSpriteNames.Of("resrouceTypes_");

    public static Sprite? Of(eResrouceType type) => all[(int)type - 1];
}
