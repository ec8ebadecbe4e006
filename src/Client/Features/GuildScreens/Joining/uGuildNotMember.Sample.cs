using System.Numerics;

public partial class uGuildNotMember : ISample
{
    Vector2 ISample.Room => new(GuildLooks.PageWidth, 570);
}
