using Host;

[Pending("the models of the lobby")]
public class KnightContainer
{
    public static KnightContainer Global { get; } = new();

    [Pending("the models of the lobby")]
    public void Collect() => Pending.Note();

    [Pending("the models of the lobby")]
    public void Release() => Pending.Note();
}
