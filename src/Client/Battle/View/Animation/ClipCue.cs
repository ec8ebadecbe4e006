using System.Globalization;

/// <summary>How a clip event stands in a model's template: "movement:kind:frame:hit column", and for a shot ":projectile".</summary>
public sealed record ClipCue(eAniPrefix Movement, eEffectType Kind, int Frame, int Column = 1, string Template = ClipEventList.DefaultName)
{
    public static ClipCue Parse(string text) => text.Split(':') is [var movement, var kind, var frame, var column, .. var rest]
        ? new(Enum.Parse<eAniPrefix>(movement), Enum.Parse<eEffectType>(kind), Number(frame), Number(column), rest.FirstOrDefault(ClipEventList.DefaultName))
        : throw new FormatException($"'{text}' is no event of a movement.");

    /// <param name="length">Of the movement, in seconds.</param>
    public ClipEvent ToEvent(float length) => new()
    {
        effectType_ = Kind,
        prefabName_ = Template,
        eventFrame_ = Frame,
        eventEndFrame_ = Kind == eEffectType.MovePoint ? Frame + SlideFrames : -1,
        time_ = length > 0 ? Frame / ClipEventUtill.TimeToFrame(length) : 0,
        hitPointColumn_ = Column,
        targetBone_ = Kind == eEffectType.ShotPoint ? eModelBone.Bip001_R_Hand : eModelBone.Dummy_Root,
        saveStartPos_ = Kind == eEffectType.MovePoint && Column == 1,
    };

    /// <summary>How long a dash within a movement takes.</summary>
    public const int SlideFrames = 6;

    public override string ToString() =>
        FormattableString.Invariant($"{Movement}:{Kind}:{Frame}:{Column}") + (Template == ClipEventList.DefaultName ? "" : ":" + Template);

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
