using Halvex;

namespace Qel.Shared;

[Message(2400)] public partial class AttendanceReq : Request;

[Message(2401)] public partial class AttendanceResp : Response
{
    public partial AttendanceData? Data { get; set; }
}

[Message(2402)] public partial class AttendanceCheckReq : Request
{
    public partial bool Type { get; set; } // true: the board for the player's type, false: the monthly board
}

[Message(2403)] public partial class AttendanceCheckResp : Response
{
    public partial AttendanceData? Data { get; set; }
}
