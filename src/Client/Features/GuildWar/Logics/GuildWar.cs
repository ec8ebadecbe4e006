using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("the guild war")]
public class GuildWar : BaseLogic<GuildWar>
{
    public enum ExistGuildWarPartyType { None, Defence, Attack }

    /// <summary>Values of <see cref="WarState"/>.</summary>
    public const int MemberPairing = 1, Battle = 3;

    /// <summary>The player left the formation because the war went on, so nothing is saved.</summary>
    public bool isNotSaveParty_;
    public int warState_;
    public bool isMatch_;

    [Pending("the guild war")]
    public static bool IsGuildWarContentOpen
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    /// <summary>0 none, 1 members are placed, 2 leaders are placed, 3 battle.</summary>
    [Pending("the guild war")]
    public static GuildWarRankingInfo? MyGuildRankInfo => null;

    [Pending("the guild war")]
    public static string GetAuthorityUserName() => Guild.instance.MyGuildRecord?.MasterName ?? "";

    [Pending("the guild war")]
    public static void GetAllDefenceParties(Action<bool>? callback) => Pending.Note();

    public static int WarState => instance?.warState_ ?? 0;

    public static bool IsMatched => instance.isMatch_;

    [Pending("the guild war")]
    public static long OppGuildId
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the guild war")]
    public static GuildRecord? OpponentGuildInfo
    {
        get
        {
            Pending.Note();
            return null;
        }
    }

    [Pending("the guild war")]
    public static GuildWarPartyInfo? MatchEnemyInfo { get { Pending.Note(); return null; } set => Pending.Note(); }

    [Pending("the guild war")]
    public static int MyContributeRank
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the guild war")]
    public static long MyContributePoint
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the guild war")]
    public static int MyTotAttackCount
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the guild war")]
    public int MyAttackCount
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    public static bool IsShowMatchStartUI => QelPlayerPrefs.GetInt(string.Format(null, GlobalVariable.guildWarMatchUI, User.MyId), 0) == 0;

    [Pending("the guild war")]
    public static void ResetFlags() => Pending.Note();

    [Pending("the guild war")]
    public static DateTime GetCurrentSeasonCloseTime()
    {
        Pending.Note();
        return default;
    }

    [Pending("the guild war")]
    public static DateTime GetNextSeasonOpenTime()
    {
        Pending.Note();
        return default;
    }

    [Pending("the guild war")]
    public static void GetSpotStatus(bool isAlly, CastleType spot, out int current, out int total)
    {
        Pending.Note();
        current = total = 0;
    }

    [Pending("the guild war")]
    public static void RefreshInitialize(Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
    }

    [Pending("the guild war")]
    public static void RefreshGuildWarState(Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
    }

    [Pending("the guild war")]
    public static void GetDefencePartyList(Action? successCallback, long userId, long guildId) => Pending.Note();

    [Pending("the guild war")]
    public static void GetAttackPartyList(Action? successCallback, long userId, long guildId) => Pending.Note();

    [Pending("the guild war")]
    public static List<Objects.Hero?> ExcludeDefensePartySet()
    {
        Pending.Note();
        return [];
    }

    [Pending("the guild war")]
    public static bool IsExistGuildWarParty(long heroId)
    {
        Pending.Note();
        return default;
    }

    [Pending("the guild war")]
    public bool IsRemainNextGuildWarReward()
    {
        Pending.Note();
        return default;
    }

    [Pending("the guild war")]
    public void RequestGuildWarRewardInfo(bool isGetRequest, Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
    }

    [Pending("the guild war")]
    public static void ResponseGuildWarPvpOpponentSelect(GuildWarPvpOpponentSelectResp resp) => Pending.Note();

    [Pending("the guild war")]
    public void ResponseGuildWarReward(GuildWarRewardResp resp, short rewardType) => Pending.Note();

    [Pending("the guild war")]
    public void ResponseGuildWarRewardInfo(GuildWarRewardInfoResp resp, bool isGetRequest) => Pending.Note();

    [Pending("the parties of a guild war")]
    public static List<Objects.Party> GetMyParties()
    {
        Pending.Note();
        return [];
    }

    public static Objects.Party? GetMyParty(byte index) => GetMyParties().ElementAtOrDefault(index);

    /// <summary>True when none of the player's parties is empty.</summary>
    [Pending("the parties of a guild war")]
    public static bool CheckEmptyParty(bool notify)
    {
        Pending.Note();
        return true;
    }

    [Pending("the parties of a guild war")]
    public static ExistGuildWarPartyType IsExistGuildWarParty(View.Action.Formation.FormationInfo.PartyKind partyKind, long heroId, bool notify)
    {
        Pending.Note();
        return ExistGuildWarPartyType.None;
    }

    [Pending("the parties of a guild war")]
    public static Objects.Party? MyDefenceParty => null;

    [Pending("the parties of a guild war")]
    public static List<Objects.Party> MyAttackParty => [];

    [Pending("the parties of a guild war")]
    public static System.Collections.IEnumerator ReqRemoveAttackParty(long heroId)
    {
        Pending.Note();
        yield break;
    }

    /// <summary>How long the present phase lasts, and the text that names it or -1.</summary>
    [Pending("the phases of a guild war")]
    public static (double Seconds, int Text) GetLeftTime(bool isSeason)
    {
        Pending.Note();
        return (0, -1);
    }

    [Pending("the parties of a guild war")]
    public static void SaveMyParty(int partyIndex, Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("the parties of a guild war")]
    public static System.Collections.IEnumerator SaveMyParties(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
        yield break;
    }

    [Pending("guild wars")]
    public static void ResetMatchEnemy() => Pending.Note();
}
