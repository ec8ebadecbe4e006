using System.Collections;
using System.Numerics;
using DesignConfig;
using Host;

// The steps that work on a dialogue's models. For a model that wasn't made each is over at once.

public sealed class CreateUnitAction : InstantDialogueAction
{
    public List<int> unitSkinTableIDList_ = [];

    protected override void Do(uDialogue window) => unitSkinTableIDList_.ForEach(window.Models.CreateUnit);
}

public sealed class HideUnitAction : InstantDialogueAction
{
    public List<int> unitSkinIDList_ = [];

    protected override void Do(uDialogue window) => unitSkinIDList_.ForEach(window.Models.HideUnit);
}

public sealed class SetUnitFocusAction : InstantDialogueAction
{
    public List<int> unitSkinIDList_ = [], unfocusList = [];
    public float brightnessValue_;

    protected override void Do(uDialogue window) => window.Models.SetFocus(unitSkinIDList_, unfocusList, brightnessValue_);
}

public sealed class ShowUnitAction : BaseDialogueAction
{
    public int unitSkinTableID_;
    public Vector3 position_, rotation_;
    public float scale_ = 1;

    public override IEnumerator Start(uDialogue window) =>
        window.Models.ShowUnit(unitSkinTableID_, position_, Angles.ToRotation(rotation_), scale_);
}

public sealed class SetUnitPositionAction : BaseDialogueAction
{
    public int unitSkinTableID_;
    public Vector3 position_, rotation_;
    public float time_ = 0.5f;

    public override IEnumerator Start(uDialogue window) =>
        window.Models.MoveUnit(unitSkinTableID_, position_, Angles.ToRotation(rotation_), time_);
}

public sealed class SetUnitAnimationAction : BaseDialogueAction
{
    public enum AniType { Default, ClampForever, Loop }

    public int unitSkinTableID_;
    public eAniPrefix ani_;
    public AniType aniType_;
    public bool notify_, wait_;

    public override IEnumerator Start(uDialogue window)
    {
        float length = window.Models.PlayModelAni(unitSkinTableID_, ani_, notify_, notifyAnimEnd: aniType_ == AniType.Default);
        return new WaitAction { time = wait_ ? length : 0 }.Start(window);
    }
}

public sealed class UnitShakeAction : BaseDialogueAction
{
    public int unitSkinID_;
    public float time_;
    public Curve xCurve = Curve.Constant(0), yCurve = Curve.Constant(0);

    public override IEnumerator Start(uDialogue window)
    {
        if (window.Models.GetUnit(unitSkinID_) is { } model) yield return Shake(model.Transform, time_, xCurve, yCurve);
    }
}
