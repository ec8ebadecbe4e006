/*
 * Pairs a tutorial with a step in it, as the element of the lists in the tutorial messages.
 */
using Halvex;

namespace Qel.Shared;

[Record] public partial class TutorialStep : Cell
{
    public partial short TutorialType { get; set; } // a TutorialType
    public partial int Step { get; set; }
}
