public partial record struct GuildImage
{
    /// <summary>The nearest emblem that can be shown.</summary>
    public static int CreateGuildImage(int guildImage)
    {
        GuildImage image = default;
        image.SetGuildImage(guildImage);
        return image.Image;
    }
}
