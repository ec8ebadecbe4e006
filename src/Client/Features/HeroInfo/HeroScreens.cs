using Host;
using Qel.Shared;
using Hero = Qel.Objects.Hero;
using HeroLogic = Qel.Logics.Hero;
using UIEffect = GlintManager.eEffectTag;

/// <summary>Small things that the screens of heroes and spirits all do.</summary>
internal static class HeroScreens
{
    public const int LevelText = 9382, FractionText = 974, MaxText = 7501, SealedText = 3784, NotYetText = 9999;
    public const long NoPiece = -1;

    private const int LockedText = 3760, UnlockedText = 3761;

    public static Hero? HeroOf(long heroId) => HeroLogic.instance.GetHero(heroId);
    public static string Number(float value) => Utill.GetNumericString((long)MathF.Floor(value));
    public static void Toast(int text) => uPopupSimple.ShowSimplePopup(text);
    public static void Toast(int text, params object[] values) => uPopupSimple.ShowSimplePopup(string.Format(text.zorSystemString(), values));
    public static void ToastLock(bool isLock) => Toast(isLock ? LockedText : UnlockedText);

    public static void Confirm(int question, Action yes) => uPopupCommon.OpenUI(PopupType.Confirm, question.zorSystemString(), agreed =>
    {
        if (agreed) yes();
    });

    public static AttackType AttackTypeOf(BattleType type) =>
        type is BattleType.Magic or BattleType.Support or BattleType.Magic_Exp or BattleType.Support_Exp ? AttackType.Magic : AttackType.Attack;

    /// <summary>Opens a window that is told afterwards what it is about.</summary>
    public static void Open<T>(eUIType type, Action<T> init) where T : UIBase => UIManager.OpenUI<T>(type, window =>
    {
        if (window != null) init(window);
    });

    /// <summary>Plays an effect over a part of a window, again if it is there already.</summary>
    public static void PlayAt(Transform place, UIEffect tag, ref ZORGlint? effect)
    {
        var window = UIBase.FindParentUI(place);
        if (window != null) window.ShowUIEffect(tag, place, ref effect, 1);
    }

    /// <summary>Leader, party and lock, which a sealed hero never shows.</summary>
    public static void ShowMarks(uItemCard card, Hero hero)
    {
        card.SetLeader(!hero.Seal && Qel.Logics.User.instance.LeaderHeroId == hero.HeroId);
        card.SetParty(!hero.Seal && Qel.Logics.Party.instance.IsExistHero(hero.HeroId, false));
        card.SetLock(!hero.Seal && hero.Lock);
    }

    /// <summary>Brings an entry of a scrolling column to the top, as far as the column reaches.</summary>
    public static void ScrollTo(ScrollRectEx view, Component? entry)
    {
        var content = view.Content!;
        float above = entry == null ? 0 : entry.Transform.Parent!.Children.TakeWhile(other => other != entry.Transform)
            .Where(static other => other.SceneObject.ActiveSelf).Sum(static other => other.SceneObject.Rect.Size.Y + Theme.Gap);
        view.StopMovement();
        content.AnchoredPosition = content.AnchoredPosition with { Y = Math.Clamp(above, 0, Math.Max(0, content.Size.Y - view.SceneObject.Rect.Size.Y)) };
    }
}
