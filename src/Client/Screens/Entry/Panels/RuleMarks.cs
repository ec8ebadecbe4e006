using Host;
using Qel.Shared;
using static Kit;

/// <summary>A line with a mark for each thing that a stage asks of the party. Those that it keeps are in colour and have a tick.</summary>
public class RuleMarks : Component, ILook
{
    public const int ClassMissingText = 60080053;

    private const int Most = 10;

    [Ui] private Image[] marks_;
    [Ui] private SceneObject[] ticks_;
    [Ui] private QelText[] numbers_;

    public readonly record struct Rule(Sprite? Picture, bool IsKept, int? Number = null);

    Box ILook.Look()
    {
        (ticks_, numbers_) = (new SceneObject[Most], new QelText[Most]);
        return Row(Several(out marks_, Most, (out mark, i) => Picture(out mark, "shield", 34)
            .Over(Value(out numbers_[i], "number").Edged().Width(14).Height(24), Alignment.UpperLeft, inset: -7)
            .Over(Picture("check", 18).As(out ticks_[i], "tick"), Alignment.LowerRight, inset: -3).Hidden())).Left().Pad(8, 0);
    }

    public static IEnumerable<Rule> Classes(List<BattleType> asked, List<Qel.Objects.Hero> party) =>
        asked.Zip(
            EntryRules.Match(asked, party.Select(static hero => hero.UnitTable)),
            static (type, isThere) => new Rule(CommonSprites.GetCardBattleType(type), isThere)
        );

    public void Show(List<Rule> rules)
    {
        foreach (var (place, mark) in marks_.Index())
        {
            mark.SceneObject.SetActive(place < rules.Count);
            if (place >= rules.Count) continue;
            (mark.Sprite, mark.Grey, numbers_[place].text) = (rules[place].Picture, rules[place].IsKept ? 0 : 1, $"{rules[place].Number}");
            ticks_[place].SetActive(rules[place].IsKept);
        }
    }
}
