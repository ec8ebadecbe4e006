using Qel.Shared;

namespace Qel.Repositories;

/// <summary>The player's account as the server has told it.</summary>
public partial class User : IRepository
{
    public long userId_;
    public string accountID_ = "";

    /// <summary>Nothing until the player's data has come, and again after the log-out.</summary>
    public Shared.User? userInfo_;

    public List<Mail> mails_ = [];

    /// <summary>Which contents the server keeps open, as far as it has told.</summary>
    public ContentsStatus? contentsStatus_;

    public int SeasonTickets { get; set; }

    /// <summary>For readers who may come too early: they find an empty account, and what they write into it is lost.</summary>
    internal Shared.User Info => userInfo_ ?? new Shared.User { Profile = new UserProfile() };

    public int DeathMatchTicket { get => Info.DMatchTicket; set => Info.DMatchTicket = value; }

    // The furthest stage in each world; -1 before the first one.
    public int ProgressDungeonIndex_World1 { get => Info.AdvDungeonId; set => Info.AdvDungeonId = value; }
    public int ProgressDungeonIndex_World2 { get => Info.AdvDungeonChapter; set => Info.AdvDungeonChapter = value; }
    public int ProgressDungeonIndex_World3 { get => Info.AdvDungeonId3; set => Info.AdvDungeonId3 = value; }

    public int ClearBreakInTimeEpisode { get => Info.BreakinTimeEpisode; set => Info.BreakinTimeEpisode = value; }
    public int ClearBreakInTimeDungeonIndex { get => Info.BreakinTimeDif; set => Info.BreakinTimeDif = value; }
}
