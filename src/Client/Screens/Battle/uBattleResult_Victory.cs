using Host;

[Pending("the result of a won battle")]
public class uBattleResult_Victory : UIBase
{
    public Action? ContinousCheck;
    public Action? DoneCallBack;
}
