using System.Numerics;

/// <summary>A short scene: its steps one by one, or only its lines, from which the usual steps follow.</summary>
public sealed class DialoguePack
{
    private const float FigureX = 250, FigureY = 10, SlideFrom = 760, ModelTurn = 152;

    /// <summary>Where a model stands before the camera: so near that the box of the words covers the legs.</summary>
    private static readonly Vector3 modelPlace = new(0.78f, -0.24f, -2.3f);

    public List<BaseDialogueAction> dialogueList_ = [];

    /// <summary>Each as "skin mood text". The first speaker stands on the left, and every other on the right.</summary>
    public List<string> lines = [];

    /// <summary>The speakers appear as models, not as pictures.</summary>
    public bool models;

    public IEnumerable<BaseDialogueAction> Steps()
    {
        var said = lines.ConvertAll(static line => line.Split(' ') is [var skin, var mood, var text]
            ? (Skin: int.Parse(skin), Mood: Enum.Parse<eDialogueImageType>(mood), Text: int.Parse(text))
            : throw new FormatException($"'{line}' is no line of a dialogue."));
        List<int> cast = [.. said.Select(static line => line.Skin).Distinct()];
        if (cast.Count > 0)
            yield return models
                ? new CreateUnitAction { unitSkinTableIDList_ = cast }
                : new CreateSpriteAction { unitSkinTableIDList_ = cast, moods = said.ConvertAll(static line => (line.Skin, line.Mood)) };
        int[] standing = [0, 0];
        foreach (var (skin, mood, text) in said)
        {
            int side = skin == cast[0] ? 0 : 1;
            bool isNew = standing[side] != skin;
            if (isNew)
            {
                yield return models
                    ? new HideUnitAction { unitSkinIDList_ = [standing[side]] }
                    : new HideSpriteAction { hideSpriteList_ = [standing[side]] };
                yield return Entrance(standing[side] = skin, side == 0 ? -1 : 1, mood);
            }
            yield return new ShowDialogueUIAction
            {
                nameID_ = UnitSkinTable.GetData(skin).Name,
                dialogueStringID_ = text,
                unitSkinID = skin,
                imageType_ = mood,
                wasHeard = isNew && !models,
                unfocusList = cast,
                childs =
                    models && mood != eDialogueImageType.dialogue
                        ? [new SetUnitAnimationAction { unitSkinTableID_ = skin, ani_ = MovementOf(mood) }]
                        : [],
            };
        }
        foreach (var step in dialogueList_) yield return step;
    }

    private static eAniPrefix MovementOf(eDialogueImageType mood) =>
        mood switch
        {
            eDialogueImageType.happy => eAniPrefix.emotion1,
            eDialogueImageType.angry => eAniPrefix.attack1,
            _ => eAniPrefix.hit,
        };

    private BaseDialogueAction Entrance(int skin, int side, eDialogueImageType mood) =>
        models
            ? new ShowUnitAction
            {
                unitSkinTableID_ = skin,
                position_ = modelPlace with { X = side * modelPlace.X },
                rotation_ = new(0, -side * ModelTurn, 0),
            }
            : new ShowSpriteAction
            {
                skinTableID_ = skin,
                imageType_ = mood,
                startPos_ = new(side * SlideFrom, FigureY, 0),
                endPos_ = new(side * FigureX, FigureY, 0),
                pointPos_ = Vector3.UnitX * -side * 14,
                // All pictures look to the right.
                reverse_ = side > 0,
                fadeIn_ = true,
                fadeInTime_ = 0.25f,
                positionTime_ = 0.25f,
            };
}
