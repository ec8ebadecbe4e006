namespace Qel.Logics;

public class Badge : BaseLogic<Badge>
{
    public static void ShowBadgeUI() => UIManager.OpenUI(eUIType.lobby_Badge);
}
