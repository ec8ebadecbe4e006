using Halvex;

namespace Qel.Shared;

/// <summary>The best result in one dungeon.</summary>
[Record] public partial class DungeonRecord : Cell
{
    public partial int DungeonId { get; set; }
    public partial byte Stars { get; set; }
    public partial int Clearance { get; set; } // how often it was cleared
}

[Record] public partial class ChapterRecord : Cell
{
    public partial int ChapterId { get; set; }
    public partial int Stars { get; set; } // the best stars of its stages added up
    public partial byte Completion { get; set; } // star rewards collected, 0 to 3
}

[Record] public partial class Quest : Cell
{
    public partial int Id { get; set; }
    public partial List<int>? Counts { get; set; }
}
