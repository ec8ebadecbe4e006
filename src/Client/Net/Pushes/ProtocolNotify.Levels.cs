/*
 * Applies level-ups of heroes and of the player. In the lobby the new values are set at once;
 * elsewhere a hero's are left in LevelUpAction for a screen to run, and the player's level and
 * experience are not set here at all. Old values are read before new ones are written, because the
 * events are chosen by or given both.
 */
using Qel;
using Qel.Events.Hero;
using Qel.Scene;
using Qel.Shared;
using QelNotify;
using Hero = Qel.Logics.Hero;
using User = Qel.Logics.User;

public static partial class ProtocolNotify
{
    private static bool InLobby => SceneManager.instance is { current: eScene.lobby };

    public static void OnHeroLevelUp(HeroLevelUp push)
    {
        QelDebug.Log("<color=orange>OnHeroLevelUp</color>");
        if (push.UserId != User.MyId || Hero.instance.GetHero(push.HeroId) is not { } hero) return;
        if (!InLobby || Flag.IsOn(eAdder.hero_exp_up))
        {
            // The screen that shows the gain applies it.
            hero.LevelUpAction = () =>
            {
                hero.SetLevel(push.Level);
                hero.SetExp(push.Exp);
                hero.LevelUpAction = null;
            };
            return;
        }
        // Read before the setters run. Level 5 to 6 raises the level event even if the experience
        // falls; level 5 to 5 with experience 100 to 150 raises the other; no gain raises neither.
        var (level, exp) = (hero.Level, hero.Exp);
        hero.SetLevel(push.Level);
        hero.SetExp(push.Exp);
        QelDebug.Log(
            $"<color=orange>Hero set level/exp! (Unit: {hero.HeroUnit}, HeroId: {hero.HeroId}, Level: {hero.Level}, Exp {hero.Exp})</color>"
        );
        if (level < push.Level) HeroEvent.OnLevelUpHero(hero.HeroId);
        else if (exp < push.Exp) HeroEvent.OnExpUpHero(hero.HeroId);
    }

    public static void OnUserLevelUp(Qel.Shared.UserLevelUp push)
    {
        var user = User.instance;
        if (push.UserId != user.Id)
            return;
        QelDebug.Log(
            $"<color=yellow>OnUserLevelUp</color> (Current - Level:{user.Level} Exp: {user.Exp}) => (Next - Level:{push.Level} Exp: {push.Exp})"
        );
        // Must come before SetLevel: it is given the old level beside the new one, such as 9 and
        // 10.
        Qel.Flags.Events.UserLevelUp.OnUserLevelUp(user.Level, push.Level, user.Exp, push.Exp);
        Qel.Logics.PlayLog.Event($"levelup_{push.Level}");
        if (InLobby)
        {
            user.SetLevel(push.Level);
            if (push.Exp > 0)
                user.SetExp(push.Exp);
        }
        // The gold is added outside the lobby too. An Exp of zero, by contrast, leaves the held
        // experience as it is.
        user.ChangeResource(eResrouceType.Gold, push.BonusGameMoney, true);
        UserInforefresh.TempInstance.Reset();
        UserInforefresh.TempInstance.BroadCast();
        QelNotify.UserLevelUp.TempInstance.BroadCast();
    }
}
