using Halvex;

namespace Qel.Shared;

/// <summary>Opens a random box many times and tells what came out.</summary>
[Message(9943)] public partial class GMRandomBoxRewardTestReq : GMRequest
{
    public partial int RandomBoxIndex { get; set; }
    public partial int TestCount { get; set; }
    public partial bool IsBlueDia { get; set; }
}

[Message(9944)] public partial class GMRandomBoxRewardTestResp : GMResponse
{
    public partial List<RandomBoxRewardResult>? ResultList { get; set; }
    public partial int TestCount { get; set; }
    public partial List<string>? ErrorStringList { get; set; }
}

/// <summary>Draws a dungeon's drops many times and tells what came out.</summary>
[Message(9970)] public partial class GMDungeonDropRewardTestReq : GMRequest
{
    public partial int DungeonDropIndex { get; set; }
    public partial int TestCount { get; set; }
    public partial bool PossibleEventReward { get; set; }
}

[Message(9971)] public partial class GMDungeonDropRewardTestResp : GMResponse
{
    public partial List<RandomBoxRewardResult>? ResultList { get; set; }
    public partial int TestCount { get; set; }
}

/// <summary>Draws an event's rewards many times and tells what came out.</summary>
[Message(9978)] public partial class GMEventRewardSettingTestReq : GMRequest
{
    public partial int EventType { get; set; } // an EventData
    public partial int TestCount { get; set; }
}

[Message(9979)] public partial class GMEventRewardSettingTestResp : GMResponse
{
    public partial List<EventRewardSettingResult>? ResultList { get; set; }
    public partial int TestCount { get; set; }
}
