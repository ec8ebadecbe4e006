/// <summary>
/// Carries one flag: whether the user closed the battle himself.
/// </summary>
public class BattleResultFailInfo
{
    public bool isUserClose;
}
