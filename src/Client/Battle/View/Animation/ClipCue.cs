using System.Globalization;

/// <summary>How a clip event stands in a model's template: "movement:kind:frame:hit column", then ":name" of a projectile, effect or sound,
/// or a colour.</summary>
public sealed record ClipCue(eAniPrefix Movement, eEffectType Kind, int Frame, int Column = 1, string Template = ClipEventList.DefaultName)
{
    public static ClipCue Parse(string text) =>
        text.Split(':') is [var movement, var kind, var frame, var column, .. var rest]
            ? new(
                Enum.Parse<eAniPrefix>(movement),
                Enum.Parse<eEffectType>(kind),
                Number(frame),
                Number(column),
                rest.FirstOrDefault(ClipEventList.DefaultName)
            )
            : throw new FormatException($"'{text}' is no event of a movement.");

    /// <param name="length">Of the movement, in seconds.</param>
    public ClipEvent ToEvent(float length) => Dress(new()
    {
        effectType_ = Kind,
        prefabName_ = Template,
        eventFrame_ = Frame,
        eventEndFrame_ = Kind == eEffectType.MovePoint ? Frame + SlideFrames : -1,
        time_ = length > 0 ? Frame / ClipEventUtill.TimeToFrame(length) : 0,
        hitPointColumn_ = Column,
        targetBone_ = Kind == eEffectType.ShotPoint ? eModelBone.Bip001_R_Hand : eModelBone.Dummy_Root,
        saveStartPos_ = Kind == eEffectType.MovePoint && Column == 1,
    });

    /// <summary>How long a dash within a movement takes.</summary>
    public const int SlideFrames = 6;

    /// <summary>A leap lands so much later.</summary>
    public const int JumpFrames = 12;

    public override string ToString() =>
        FormattableString.Invariant($"{Movement}:{Kind}:{Frame}:{Column}") + (Template == ClipEventList.DefaultName ? "" : ":" + Template);

    /// <summary>What a kind needs beside its name is the same for all units.</summary>
    private ClipEvent Dress(ClipEvent evt)
    {
        if (Kind is eEffectType.AfterImgOn or eEffectType.OutlineStart or eEffectType.ChainLine or eEffectType.TerrainChangeOn)
            evt.afRimColor_ = evt.emissiveColor_ = evt.rimColor_ = evt.chainColor_ = evt.borderColor_ = Host.Color.Hex(Template);
        switch (Kind)
        {
            case eEffectType.EffectOn when Template.Contains(StrokeEffects.Swing):
                (evt.offSet_, evt.isStuckOnCharacter_) = (new(0, 0, 0.8f), false);
                break;
            case eEffectType.SoundOn:
                (evt.isRandomPitch, evt.soundPitchMin_, evt.soundPitchMax_, evt.soundVolumeMax_) = (true, 0.92f, 1.08f, 0.6f);
                break;
            case eEffectType.TimeScaleOn:
                (evt.timeScale_, evt.timeScaleLifeTime_) = (
                    0.05f,
                    Template == "heavy" ? 0.16f
                    : Template == "skill" ? 0.1f
                    : 0.06f
                );
                break;
            case eEffectType.JumpPoint:
                (evt.knockbackOffSet_, evt.knockbackTime_) = (new(0, 0.9f, 0), ClipEventUtill.FrameToTime(JumpFrames));
                break;
            case eEffectType.AfterImgOn: (evt.duration_, evt.interval_, evt.fadeTime_) = (0.3f, 0.05f, 0.3f); break;
            case eEffectType.Stealth: (evt.stealthCycleTime_, evt.stealthFadeTime_) = (0.6f, 0.2f); break;
            case eEffectType.ShakeOn: (evt.shakeAmount_, evt.shakeTime_) = (0.5f, 0.3f); break;
            case eEffectType.TerrainChangeOn:
                (evt.durationTime_, evt.finishTime_, evt.changeSpeed_, evt.maxRadius_) = (0.7f, 0.5f, 5, 3.5f);
                break;
            case eEffectType.ChainLine:
                (evt.chainType_, evt.maxChainCount_, evt.chainWidth_, evt.lifeTime_) = (
                    Rendering.ChainEffect.ChainType.Lightning,
                    5,
                    0.22f,
                    0.35f
                );
                break;
        }
        return evt;
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
