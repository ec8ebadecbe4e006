using Qel.Objects.Chat;

namespace Qel.Repositories;

public class Chat : IRepository
{
    /// <summary>The general room that the player is in; 0 until the server has named one.</summary>
    public long ChannelNumber { get; set; }

    /// <summary>What the player was typing when the window closed.</summary>
    public string Draft { get; set; } = "";

    /// <summary>By channel, the oldest line first.</summary>
    public readonly Dictionary<byte, List<ChatMessage>> chatList_ = [];

    /// <summary>The whisper channel talks to the first.</summary>
    public readonly List<WhisperUser> whisperList_ = [];
}
