using Qel.Shared;

namespace Qel.Helpers;

public static partial class HeroHelper
{
    private const int FrontLineFullText = 3035; // those of the other lines follow

    public static List<BattleArrayLine> GetFormationList(BattleType type) =>
        [.. PartyRules.Lines.Where(line => PartyRules.MayStand(type, line))];
    public static int GetFormationFirstPos(BattleType type) => PartyRules.FirstSlot(PartyRules.LinesOf(type).Best);
    public static BattleArrayLine GetFormation(int position) => PartyRules.LineOf(position);
    public static List<long> GetHeroesInFormation(List<long> heroIds) => [.. heroIds];

    /// <summary>Tells the player when the line has no room.</summary>
    public static bool CheckFullFormationCount(BattleArrayLine line, int count)
    {
        if (!PartyRules.Lines.Contains(line) || count < PartyRules.LineCap(line)) return false;
        Dialog.Note(FrontLineFullText + (line - BattleArrayLine.Front));
        return true;
    }

    /// <summary>0 once the hero has a passive skill for lines, -1 before.</summary>
    public static int GetLinePassiveSkills(Objects.Hero hero, BattleArrayLine line) => hero.Evolve < HeroRules.LinePassiveEvolve ? -1 : 0;
}
