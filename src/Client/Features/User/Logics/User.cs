using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("the player's own record")]
public class User : BaseLogic<User>
{
    public bool IsFirstUser { get; set; }

    /// <summary>The own user id, known since the login.</summary>
    public long Id { get; set; }

    public static long MyId => instance.Id;

    public string AccountID { get; private set; } = "";

    public void SetAccountID(string accountID) => AccountID = accountID;

    /// <summary>Asks the server for what has grown again meanwhile.</summary>
    [Pending("the player's own record")]
    public static void RefreshResources() => Pending.Note();

    [Pending("the player's own record")]
    public int Level
    {
        get
        {
            Pending.Note();
            return 1;
        }
    }

    [Pending("the player's own record")]
    public long LeaderHeroId
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public long Gold
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public int Dia
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public int Energy
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public int HeroCoin
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public int PvPCoin
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public int GreenDia
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public int FriendCoin
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public int GuildCoin
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public int DeathMatchCoin
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public int GuildDonateGold
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public int GuildDonateItem
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public int BlueDia
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public int GrandArenaCoin
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public int GuildWarCoin
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the player's own record")]
    public bool NeedToChangeNickname()
    {
        Pending.Note();
        return default;
    }

    [Pending("the player's own record")]
    public void SetUserInfo(Shared.User user) => Pending.Note();

    [Pending("the player's own record")]
    public void SetLeaderHero(long heroId) => Pending.Note();

    [Pending("the player's own record")]
    public static void RequestContentsStatus(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("the player's own record")]
    public static void RequestUIMoveNoti(string prev, string next, int staytime, Action? callback) => Pending.Note();
}
