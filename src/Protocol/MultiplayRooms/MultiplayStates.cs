/*
 * Gives the byte values that messages and records carry for a room and its members. A member has
 * three independent states, for progress, connection and app, and RoomSteps links the first to the
 * room's state. Both ends must agree on the numbers.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>The state of a room.</summary>
[Constants]
public static partial class MultiplayRoomStateType
{
    public const byte None = 0;
    public const byte Start = 10;
    public const byte WaitReady = 11;
    public const byte AllReady = 12;
    public const byte Enter = 20;
    public const byte EnterComplated = 21;
    /// <summary>
    /// Comes unasked: RoomSteps.AskedFor gives null for it.
    /// </summary>
    public const byte BattleWait = 22;
    public const byte Battle = 30;
    public const byte BattleEnd = 97;
    public const byte Result = 98;
    public const byte Destroy = 99;
}

/// <summary>The state of one member of a room.</summary>
[Constants]
public static partial class MultiplayStateType
{
    public const byte None = 0;
    public const byte Invite = 1;
    public const byte ReadyOff = 10;
    /// <summary>
    /// For a room, 11 is WaitReady and not AllReady, so never compare the two scales directly.
    /// </summary>
    public const byte ReadyOn = 11;
    public const byte Enter = 20;
    public const byte EnterComplated = 21;
    public const byte Battle = 30;
    public const byte Result = 98;
    /// <summary>
    /// The failures lie between Battle (30) and Result (98), so a test such as "at least Battle"
    /// lets them through.
    /// </summary>
    public const byte FailInvite = 40;
    public const byte FailEnter = 41;
    public const byte FailEnterComplated = 42;
    public const byte FailBattle = 43;
    public const byte FailReady = 44;
    public const byte Exit = 99;
}

/// <summary>A member's connection to its room.</summary>
[Constants]
public static partial class MultiplayConnectType
{
    public const byte None = 0;
    public const byte Matching = 1;
    public const byte Matched = 2;
    public const byte Invite = 3;
    public const byte Connect = 8;
    /// <summary>
    /// Lower than Connect (8), so these values have no usable order.
    /// </summary>
    public const byte Disconnect = 4;
    public const byte Breakout = 33;
    public const byte Disconnected = 44;
}

/// <summary>Whether a member has the game in front.</summary>
[Constants]
public static partial class MultiplayAppStateType
{
    /// <summary>
    /// Also the default of a byte, so an unset AppState reads as in front.
    /// </summary>
    public const byte ForGround = 0;
    public const byte BackGround = 1;
}
