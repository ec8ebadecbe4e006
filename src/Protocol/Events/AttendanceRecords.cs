using Halvex;

namespace Qel.Shared;

/// <summary>The two attendance boards of a player: the monthly one and the one for the player's type.</summary>
[Record] public partial class AttendanceData : Cell
{
    public partial DateTime LastCheckTime { get; set; }
    public partial DateTime TypeLastCheckTime { get; set; }
    public partial int Type { get; set; } // an AttendanceType
    public partial int Cnt { get; set; } // days collected on the board for the type
    public partial int MonthCnt { get; set; } // days collected on the monthly board
    public partial bool IsAttendance { get; set; } // today's reward is open
    public partial bool IsTypeAttendance { get; set; } // today's reward is open
    public partial DateTime LastGuildCheckTime { get; set; }
}
