using System.Numerics;
using Host;
using Pool;
using Rendering;
using static GlintManager.eEffectTag;

// What shines around the model. Each effect is made once and then played again.
public partial class SHeroInfoView
{
    private const float FrontLight = 1.22f;

    private ZORGlint? heroBaseEffect_, costumeChangeEffect_, heroSkillLevelUpEffect_;
    private SceneObject? dark_;
    private Color usualDark;

    /// <summary>The dusk around a hero who has failed.</summary>
    private static readonly Color gloom = Color.Hex("10205A") with { A = 0.84f };
    private static readonly Vector4 moonlight = new(0.41f, 0.5f, 0.1f, 0.62f);

    private void ShowBackgroundEffect()
    {
        var effects = GlintManager.instance;
        if (effects != null)
            effects.SpawnEffectToTransform(
                PoolItem.Type.UI,
                HeroInfo_BG,
                fx_Pos1_,
                -1,
                1,
                true,
                static made => made.SetLayerRecursively((int)eLayer.Hero)
            );
    }

    public void SettingBgEffect()
    {
        if (Play(ref heroBaseEffect_, HerodetailInfoEffect)) heroBaseEffect_!.Glint.gameObject.SetLayer(eLayer.UI);
    }

    public void SettingCostumeChangeEffect() => Play(ref costumeChangeEffect_, HeroCostumeChangeEffect);

    public void SettingLevelUpAni()
    {
        if (model_ != null && model_.PlayingAni != eAniPrefix.win) model_.PlayAnim(eAniPrefix.win);
        Burst();
    }

    /// <summary>The hero is glad about what came of a step, and his light is all that is seen of the hall; or he hangs his head, and the
    /// lamps go out.</summary>
    /// <param name="hall">What colours the hall around a glad hero.</param>
    public void ShowOutcome(bool isSuccess, Color hall)
    {
        if (isSuccess)
        {
            if (model_ != null) model_.PlayGrowthResultAni(true);
            ShowLight(true, hall);
            Burst();
        }
        else
        {
            if (model_ != null) model_.HangHead();
            if (heroBaseEffect_ != null) heroBaseEffect_.Glint.DeActive(false);
            Darken(true, PassKind.Circle, gloom);
        }
    }

    /// <summary>The hero's joy about a small step: the hall stays as it is, and no light falls on him.</summary>
    public void ShowJoy()
    {
        Triumph();
        Burst();
    }

    /// <summary>Shows the hero's joy for as long as he is looked at.</summary>
    public void Triumph()
    {
        if (model_ != null) model_.PlayAnim(eAniPrefix.win, notify: true, notifyAnimEnd: false);
    }

    public void EndOutcome()
    {
        ShowLight(false);
        SettingBgEffect();
        if (model_ != null && model_.PlayingAni is eAniPrefix.win or eAniPrefix.groggy) model_.StopAnim();
    }

    private void ShowLight(bool isOn, Color? hall = null)
    {
        Darken(isOn, PassKind.Fill, hall);
        light_.SetActive(isOn);
        if (model_ == null || model_.modelData is not { } hero) return;
        if (isOn) RenderManager.ChangeLayer(hero);
        else RenderManager.RecoveryLayer(hero);
        // As if a lamp were lit before him.
        foreach (var body in hero.usedMeshRenderer_)
        {
            if (isOn) body.SetNumber("light", FrontLight);
            else body.ClearNumber("light");
        }
    }

    /// <param name="colour">None for the usual one.</param>
    private void Darken(bool isOn, PassKind kind, Color? colour)
    {
        if (dark_ == null)
        {
            dark_ = RenderManager.CreateCameraFilter(heroDetailCamera_, FilterType.Dark);
            usualDark = dark_!.GetComponent<ScreenPass>()!.Colour;
        }
        var pass = dark_!.GetComponent<ScreenPass>()!;
        (pass.Kind, pass.Detail, pass.Colour) = (kind, moonlight, colour ?? usualDark);
        dark_!.SetActive(isOn);
    }

    private void Burst()
    {
        if (heroSkillLevelUpEffect_ != null) heroSkillLevelUpEffect_.Glint.DeActive(false);
        Play(ref heroSkillLevelUpEffect_, HeroSkillLevelUpEffect);
    }

    /// <summary>Whether the effect is a new one.</summary>
    private bool Play(ref ZORGlint? effect, GlintManager.eEffectTag tag)
    {
        bool isNew = effect == null;
        if (isNew)
        {
            var made = PoolAgent.Spawn(PoolItem.Type.UI, GlintManager.GetEffectTag(tag), false);
            if (made == null) return false;
            effect = made.GetOrAddComponent<ZORGlint>();
            heroFloorEffectPos_.AddChildObjectImmediate(made.SceneObject);
            made.SceneObject.SetActive(true);
            made.Position = heroFloorEffectPos_.Position;
        }
        effect!.Glint.Active();
        return isNew;
    }
}
