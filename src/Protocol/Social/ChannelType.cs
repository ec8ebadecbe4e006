/*
 * Numbers the chat channels as bytes, matching the ChannelType fields of the chat messages; 0
 * names none.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>The channels of the chat.</summary>
[Constants]
public static partial class ChannelType
{
    public const byte Broadcast = 1;
    public const byte GeneralChattingRoom = 2;
    public const byte GuildChattingRoom = 3;
    public const byte Whisper = 4;
    public const byte Notice = 5;
}
