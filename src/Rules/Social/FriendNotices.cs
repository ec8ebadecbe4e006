namespace Qel.Shared;

/// <summary>Texts that the server has a game show when somebody has answered or asked; each names him.</summary>
public static class FriendNotices
{
    public const int Asked = 60130005, Accepted = 60130006;
}
