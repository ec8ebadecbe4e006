using QelMessenger;

namespace QelNotify;

public class UserInfo_Change : Messenger<UserInfo_Change>;

/// <summary>The player has so much of this now.</summary>
public class UserInforefresh : Messenger<UserInforefresh>
{
    public eResrouceType type;
    public long value;

    protected override void OnReset()
    {
        type = eResrouceType.None;
        value = 0;
    }
}

public class UserLevelUp : Messenger<UserLevelUp>;

public class LeaderHeroChange : Messenger<LeaderHeroChange>;

/// <summary>A badge has changed.</summary>
public class NotificationUpdate : Messenger<NotificationUpdate>
{
    public eNotificationType notiType;
    public bool isForce;
    public bool isShow;

    protected override void OnReset()
    {
        notiType = eNotificationType.None;
        isForce = isShow = false;
    }
}

/// <summary>The badge of a menu entry.</summary>
public class LobbyNavigaionPoint : Messenger<LobbyNavigaionPoint>
{
    public eNavigationPoint pointType;
    public bool isPoint;
}

/// <summary>The town shows the rewards that are still to be announced.</summary>
public class AlramReward : Messenger<AlramReward>;

/// <summary>The inventory was full, so a reward came by mail.</summary>
public class GainMaxItemNewMail : Messenger<GainMaxItemNewMail>;
public class RefreshMailInfo : Messenger<RefreshMailInfo>;
public class RefreshMailUI : Messenger<RefreshMailUI>;
