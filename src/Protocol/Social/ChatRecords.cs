using Halvex;

namespace Qel.Shared;

/// <summary>A line of the chat.</summary>
[Record] public partial class ChatMessage : Cell
{
    public partial int Sequence { get; set; }
    public partial long FromUserId { get; set; }
    public partial string FromUserNick { get; set; }
    public partial byte MessageType { get; set; } // a MessageType, or 101 to 206 when somebody tells of a summon
    public partial string Title { get; set; } // the code of the summoned unit or item
    public partial string Text { get; set; } // typed text, or the values that fill a system text
    public partial DateTime DateTime { get; set; }
    public partial int Value { get; set; } // depends on the kind of line
}
