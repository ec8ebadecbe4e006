using System.Collections;
using Host;
using Qel.Events.ActiveSkill;
using static HudLooks;

/// <summary>A small sign of a hero's active skill, where the illustrations are switched off.</summary>
public class uBattleUseSkillEffect : Component, ILook
{
    [Set] private Image imageHeroIcon_ = null!;
    [Set] private QelText textSkillName_ = null!;
    [Set] private SceneObject window_ = null!;
    [Set] private float playTime_ = 1.2f;

    private readonly HudEffect useSkilleffect_ = new(GlintManager.eEffectTag.UseSkillEffect);

    public void OnExecuteActiveSkill(long heroID, int skillIndex)
    {
        // Spirits and enemies have active skills too.
        if (BattleHeroManager.instance!.GetHero(heroID) is not { Hero.SkinTable: { } skin }) return;
        textSkillName_.SetLevelString(SkillTable.GetData(skillIndex).SkillName);
        imageHeroIcon_.ShowPicture(HudPictures.Portrait(skin.Icon));
        Play();
        useSkilleffect_.Play(imageHeroIcon_.Transform);
    }

    public void Play()
    {
        window_.SetActive(true);
        StopAllTasks();
        StartTask(StopLater());
    }

    public void Stop() => window_.SetActive(false);

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all);
        window_ = Ribbon(all, nameof(window_), Night, Mana, fromLeft: true).SceneObject.Hidden();
        imageHeroIcon_ = Icon(window_, nameof(imageHeroIcon_)).At(Alignment.MiddleLeft, 12, 0, 52, 52);
        textSkillName_ = Words(window_, nameof(textSkillName_), 20, at: Alignment.MiddleLeft).At(Alignment.MiddleLeft, 72, 0, 220, 40);
        return look;
    }

    protected override void OnCreated() => Listen<ActiveSkillEvent>(message =>
    {
        if (
            message.EventType == ActiveSkillEventType.ExecuteActiveSkill
            && IsActiveAndEnabled
            && !DesignConfig.BattleSkillConfig.Config.activeSkillIllustrationProperties.useActiveSkillIllustration_
        )
            OnExecuteActiveSkill(message.UniqueId, message.SkillIndex);
    });

    protected override void OnDisabled() => Stop();

    private IEnumerator StopLater()
    {
        yield return new WaitSeconds(playTime_);
        Stop();
    }
}
