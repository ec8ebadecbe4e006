/// <summary>Asks for the player's id.</summary>
public class LoginSceneMenu : UIBase
{
    protected override void OnStart() => UIManager.OpenUI(eUIType.login_InputIdPopup);
}
