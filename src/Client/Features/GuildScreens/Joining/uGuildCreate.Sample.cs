using System.Numerics;

public partial class uGuildCreate : ISample
{
    Vector2 ISample.Room => new(GuildLooks.PageWidth, 570);

    void ISample.Fill() => Show();
}
