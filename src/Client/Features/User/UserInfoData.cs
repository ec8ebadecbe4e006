using Host;

[Pending("player data between battles")]
public static class UserInfoData
{
    public static float startUpTime_;

    [Pending("player data between battles")]
    public static void ResetUserInfoData() => Pending.Note();
}
