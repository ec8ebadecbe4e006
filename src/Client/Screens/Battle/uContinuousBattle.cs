using Host;

[Pending("the panel of repeated battles")]
public class uContinuousBattle : QelScenelet
{
    [Pending("the panel of repeated battles")]
    public void Init() => Pending.Note();
}
