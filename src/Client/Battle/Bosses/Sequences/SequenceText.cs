using System.Globalization;
using Host;
using QelAI.Action;
using QelAI.Condition;
using QelAI.Skill;

namespace QelAI;

/// <summary>Reads the sequences of bosses from content/bosses, whose README describes their lines.</summary>
public sealed class SequenceText
{
    private readonly AISequence sequence;
    private readonly List<string> skills = [];
    private readonly List<(AISequencePhase Phase, string Rule, ActionNode Action)> switches = [];
    private Queue<string> words = [];
    private int nodes;

    private SequenceText(AISequence into) => sequence = into;

    private AISequencePhase Phase => sequence.SequencePhases[^1];
    private AISequenceNode Node => Phase.SequenceNodes[^1];

    /// <summary>The sequence of a unit on a new object, which stands and faces as he will; nothing when he has none.</summary>
    public static AISequence? Of(int unit, SceneObject place)
    {
        if (typeof(SequenceText).Assembly.GetManifestResourceStream($"bosses/{unit}") is not { } stream) return null;
        using var text = new StreamReader(stream);
        return Read(text.ReadToEnd(), place);
    }

    public static AISequence Read(string text, SceneObject place)
    {
        var reader = new SequenceText(new SceneObject("AISequence", place).AddComponent<AISequence>());
        foreach (string line in text.Split('\n'))
        {
            reader.words = new(line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
            try
            {
                if (reader.words.Count > 0) reader.ReadLine();
            }
            catch (Exception e) when (e is FormatException or ArgumentException or InvalidOperationException)
            {
                throw new FormatException($"'{line.Trim()}': {e.Message}", e);
            }
        }
        foreach (var (phase, rule, action) in reader.switches)
            action.seqNode_Guid_ =
                phase.SequenceNodes.Find(n => n.NodeName == rule)?.Guid ?? throw new FormatException($"The phase has no rule '{rule}'.");
        return reader.sequence;
    }

    private void ReadLine()
    {
        switch (words.Dequeue())
        {
            case "skill": ReadSkill(); break;
            case "circle": AddRange(GroundShape.Circle(Number())); break;
            case "sector": AddRange(GroundShape.Sector(Number(), Number(), Number())); break;
            case "strip": AddRange(GroundShape.Strip(Number(), Number(), Number(), Number())); break;
            case "phase": sequence.SequencePhases.Add(new()); break;
            case "attack": Phase.SkillSequence.skillSequenceInfos.Add(new(Skill(), Has("after") ? Number() : 0)); break;
            case "rule": ReadRule(); break;
            case "when": ReadConditions(); break;
            case "do": Node.ActionSequence.ActionNodes.Add(ReadAction()); break;
            default: throw new FormatException("No line begins like this.");
        }
        if (words.TryPeek(out string? left)) throw new FormatException($"'{left}' means nothing here.");
    }

    private void ReadSkill()
    {
        skills.Add(words.Dequeue());
        sequence.SkillInfos.Add(new(skills.Count, Key())
        {
            RangeSelection = Has("on") ? Enum.Parse<SkillRangeSelection>(words.Dequeue()) : SkillRangeSelection.All,
            IsSelfTarget = Has("aimed"),
            IsShowSkillRange = !Has("unseen"),
            DurationShowDesc = Has("banner") ? Number() : 0,
        });
    }

    private void AddRange(GroundShape shape)
    {
        var range = new SceneObject(skills[^1], sequence.gameObject).AddComponent<SkillRange>();
        range.Shape = shape;
        if (Has("at")) range.transform.LocalPosition = new(Number(), 0, Number());
        if (Has("turn")) range.transform.LocalAngles = new(0, Number(), 0);
        range.Active(false);
        if (Has("look")) range.AddLookAtPoint();
        sequence.SkillInfos[^1].SkillRanges.Add(range);
    }

    private void ReadRule()
    {
        Phase.SequenceNodes.Add(new(++nodes, words.Dequeue()) { MaxActiveCount = Has("times") ? Key() : 1 });
        if (Has("off")) Node.InitState = AISequenceNode.NodeState.Deactive;
        if (Has("together")) Node.ActionSequence.processType_ = ProcessType.Parallel;
    }

    private void ReadConditions()
    {
        while (words.Count > 0)
        {
            ConditionNode test = words.Dequeue() switch
            {
                "always" => new(),
                "hp" => new() { conditionType_ = ConditionType.HP, checkHP_ = Number() },
                "elapsed" => new() { conditionType_ = ConditionType.Time, checkTime_ = Number() },
                "left" => new() { conditionType_ = ConditionType.Time, timeCheckType_ = TimeCheckType.Remained, checkTime_ = Number() },
                "broken" => new() { conditionType_ = ConditionType.BreakProtect, conditionSkillIndex_ = Key() },
                "outlasted" => new() { conditionType_ = ConditionType.TimeOutSkillHit, conditionSkillIndex_ = Key() },
                "used" => new()
                {
                    conditionType_ = ConditionType.UseSkill,
                    conditionSkillIndex_ = sequence.SkillInfos[Skill() - 1].SkillIndex,
                },
                var other => throw new FormatException($"'{other}' is no condition."),
            };
            test.logic_ = words.Count > 0 ? Enum.Parse<Logic>(words.Dequeue(), ignoreCase: true) : Logic.And;
            Node.ConditionSequence.ConditionNodes.Add(test);
        }
    }

    private ActionNode ReadAction() => words.Dequeue() switch
    {
        "nothing" => new(),
        "next" => new() { actionType_ = ActionType.NextPhase },
        "goto" => new() { actionType_ = ActionType.GotoTargetPhase, nextPhase_ = Key() - 1 },
        "cast" => new() { actionType_ = ActionType.UseSkill, SkillInfo_Guid = Skill() },
        "say" => new() { actionType_ = ActionType.ShowSimplePopup, StringIndex = Key(), durationTime_ = Number() },
        "arm" => Switch(true),
        "rewind" => Switch(false),
        var other => throw new FormatException($"'{other}' is no action."),
    };

    private ActionNode Switch(bool on)
    {
        var action = new ActionNode { actionType_ = ActionType.Activate_SeqNode, isActivateSeqNode = on };
        switches.Add((Phase, words.Dequeue(), action));
        return action;
    }

    private int Skill() =>
        skills.IndexOf(words.Dequeue()) is >= 0 and var place ? place + 1 : throw new FormatException("There is no such skill above.");

    private float Number() => float.Parse(words.Dequeue(), CultureInfo.InvariantCulture);

    private int Key() => int.Parse(words.Dequeue(), CultureInfo.InvariantCulture);

    private bool Has(string word) => words.TryPeek(out string? next) && next == word && words.Dequeue() == word;
}
