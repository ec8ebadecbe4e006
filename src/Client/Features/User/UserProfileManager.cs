using Host;

[Pending("other players' profiles")]
public class UserProfileManager : QelSingleton<UserProfileManager>;
