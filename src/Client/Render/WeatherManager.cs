using Host;

[Pending("the weather")]
public class WeatherManager : QelSingleton<WeatherManager>
{
    [Pending("the weather")]
    public void Init() => Pending.Note();

    [Pending("the weather")]
    public void StartUp(bool restart) => Pending.Note();
}
