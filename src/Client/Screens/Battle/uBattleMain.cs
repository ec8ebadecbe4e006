using Host;

[Pending("the battle screen")]
public class uBattleMain : UIBase
{
    public enum eUIAnimationType { AllShow, AllHide, Max }

    [Pending("the battle screen")]
    public void PlayAnimation(eUIAnimationType type) => Pending.Note();
}
