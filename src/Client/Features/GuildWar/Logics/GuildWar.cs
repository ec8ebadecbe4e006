using Host;

namespace Qel.Logics;

[Pending("the guild war")]
public class GuildWar : BaseLogic<GuildWar>
{
    [Pending("the guild war")]
    public static bool IsGuildWarContentOpen
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the guild war")]
    public static void RefreshInitialize(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("the guild war")]
    public static void GetDefencePartyList(Action? callback, long userId, int guildId)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("the guild war")]
    public static void GetAttackPartyList(Action? callback, long userId, int guildId)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("the guild war")]
    public void RequestGuildWarRewardInfo(bool isGetRequest, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }
}
