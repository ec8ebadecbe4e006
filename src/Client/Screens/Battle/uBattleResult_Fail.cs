using Host;

[Pending("the result of a lost battle")]
public class uBattleResult_Fail : UIBase
{
    public Action? ContinuousCheck;
}
