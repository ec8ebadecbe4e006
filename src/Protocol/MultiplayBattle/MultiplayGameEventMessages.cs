/*
 * Defines what a client and its room exchange during a battle, in two families: messages to the
 * room derive from MultiplayGameEventReq, answers and pushes from MultiplayGameEvenAck. Both bases
 * carry PartyId and UserId, so the derived types do not declare them again. Result and ResultCode
 * sit in the second base, so a push such as MultiplayGameLogoffNoti carries them too.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>Base of what clients send to the room during a battle.</summary>
[Message(512)] public partial class MultiplayGameEventReq : Event
{
    public partial int PartyId { get; set; }
    public partial long UserId { get; set; }
}

/// <summary>Base of what the room answers and pushes during a battle.</summary>
[Message(513)] public partial class MultiplayGameEvenAck : Event
{
    public partial int PartyId { get; set; }
    public partial long UserId { get; set; }
    public partial bool Result { get; set; }
    public partial int ResultCode { get; set; }
}

[Message(515)] public partial class MultiplayGameActionResp : MultiplayGameEvenAck
{
    public partial sbyte Type { get; set; }
    public partial int IntParam1 { get; set; }
    public partial int IntParam2 { get; set; }
    public partial int IntParam3 { get; set; }
    public partial float FloatParam1 { get; set; }
    public partial float FloatParam2 { get; set; }
    public partial float FloatParam3 { get; set; }
}

[Message(516)] public partial class MultiplayGameActionEvent : MultiplayGameEvenAck
{
    /// <summary>
    /// The fields repeat those of MultiplayGameActionResp, but neither class derives from the
    /// other, so a change to one does not reach the other.
    /// </summary>
    public partial sbyte Type { get; set; }
    public partial int IntParam1 { get; set; }
    public partial int IntParam2 { get; set; }
    public partial int IntParam3 { get; set; }
    public partial float FloatParam1 { get; set; }
    public partial float FloatParam2 { get; set; }
    public partial float FloatParam3 { get; set; }
}

/// <summary>Waits until everybody has come to the same step.</summary>
[Message(520)] public partial class MultiplayGameBarrier : MultiplayGameEventReq
{
    /// <summary>
    /// An event number above 127 fits here only as a negative value: 201 is held as -55 and needs a
    /// cast to byte before it is compared.
    /// </summary>
    public partial sbyte Type { get; set; } // the battle event of the step
}

[Message(522)] public partial class MultiplayGameBarrierComplete : MultiplayGameEvenAck
{
    public partial sbyte Type { get; set; } // the battle event of the step
    /// <summary>
    /// Can be null as well as empty, so check before looping.
    /// </summary>
    public partial List<long>? Dropped { get; set; }
}

[Message(524)] public partial class MultiplayGameLogonReq : MultiplayGameEventReq;
[Message(525)] public partial class MultiplayGameLogonAck : MultiplayGameEvenAck;

[Message(526)] public partial class MultiplayGameLogoffReq : MultiplayGameEventReq
{
    public partial bool GiveUp { get; set; }
}

[Message(527)] public partial class MultiplayGameLogoffAck : MultiplayGameEvenAck;

[Message(528)] public partial class MultiplayGameLogoffNoti : MultiplayGameEvenAck
{
    public partial string NickName { get; set; }
}
