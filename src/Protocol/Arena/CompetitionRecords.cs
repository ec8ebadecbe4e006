using Halvex;

namespace Qel.Shared;

[Record] public partial class CompetitionPvPQualifyingLog : Cell
{
    public partial sbyte WinLose { get; set; }
    public partial long OppUserId { get; set; }
    public partial string OppUserName { get; set; }
    public partial sbyte OppLv { get; set; }
    public partial int GainScore { get; set; }
    public partial DateTime GameTime { get; set; }
}
