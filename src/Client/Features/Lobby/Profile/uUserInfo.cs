using Host;

[Template("uis/kor/lobby/user_information", Frame.Popup)]
[Pending("the profile of a player")]
public class uUserInfo : UIBase
{
    /// <summary>Whose profile, and what of it.</summary>
    public record Param(long userId, bool isShowGuildInfo, bool isShowFriendlyButton);
}
