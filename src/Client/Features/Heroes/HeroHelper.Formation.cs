/*
 * Answers which lines a battle type allows and where they begin, by asking PartyRules, and checks
 * a line for room.
 */
using Qel.Shared;

namespace Qel.Helpers;

public static partial class HeroHelper
{
    private const int FrontLineFullText = 3035; // those of the other lines follow

    public static List<BattleArrayLine> GetFormationList(BattleType type) =>
        [.. PartyRules.Lines.Where(line => PartyRules.MayStand(type, line))];
    public static int GetFormationFirstPos(BattleType type) => PartyRules.FirstSlot(PartyRules.LinesOf(type).Best);
    public static BattleArrayLine GetFormation(int position) => PartyRules.LineOf(position);

    /// <summary>Tells the player when the line has no room.</summary>
    public static bool CheckFullFormationCount(BattleArrayLine line, int count)
    {
        // An unknown line never counts as full. With a cap of 3, a count of 2 still has room and 3
        // is full.
        if (!PartyRules.Lines.Contains(line) || count < PartyRules.LineCap(line)) return false;
        // The text follows the line's distance from Front, so the next line shows 3036. The enum
        // and the texts must keep the same order.
        Dialog.Note(FrontLineFullText + (line - BattleArrayLine.Front));
        return true;
    }
}
