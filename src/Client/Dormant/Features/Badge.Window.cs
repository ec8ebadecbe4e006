namespace Qel.Logics;

public partial class Badge
{
    public static void ShowBadgeUI() => UIManager.OpenUI(eUIType.lobby_Badge);
}
