using System.Collections;
using System.Runtime.CompilerServices;
using Host;
using Qel.Shared;
using Hero = Qel.Objects.Hero;
using HeroLogic = Qel.Logics.Hero;
using UIEffect = GlintManager.eEffectTag;

/// <summary>Small things that the screens of heroes and spirits all do.</summary>
internal static class HeroScreens
{
    public const int LevelText = Texts.Level, FractionText = 974, ExpText = 975, MaxText = Texts.Max, SealedText = Texts.HeroSealed;
    public const int NotYetText = Texts.NotWrittenYet;
    public const long NoPiece = -1;

    /// <summary>The frame for a picture by <see cref="HeroHomes.Scene"/>.</summary>
    public static Box HeroScene(out Image picture, float width, [CallerArgumentExpression(nameof(picture))] string name = "")
    {
        const float UnderFrame = 4;
        float height = width * 0.58f;
        var scene = Kit.Picture(out picture, name: name).Width(width - 2 * UnderFrame).Height(height - 2 * UnderFrame);
        picture.PreserveAspect = false;
        return new Box("scene").Width(width).Height(height).Over(scene).Over(new Box("frame").Width(width).Height(height).On("frame"));
    }

    public static Hero? HeroOf(long heroId) => HeroLogic.instance.GetHero(heroId);
    public static string Number(float value) => Utill.GetNumericString((long)MathF.Floor(value));
    public static void Toast(int text) => Dialog.Note(text);
    public static void Toast(int text, params object[] values) =>
        Dialog.Note(string.Format(text.zorSystemString(), values));
    public static void ToastLock(bool isLock) => Toast(isLock ? Texts.Locked : Texts.Unlocked);

    public static AttackType AttackTypeOf(BattleType type) =>
        type is BattleType.Magic or BattleType.Support or BattleType.Magic_Exp or BattleType.Support_Exp
            ? AttackType.Magic
            : AttackType.Attack;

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
        view.StopMovement();
        view.Content!.AnchoredPosition = view.Content.AnchoredPosition with { Y = Above(view, entry) };
    }

    /// <summary>Brings an entry into view in a short glide, which ends when the player moves the column himself.</summary>
    public static IEnumerator GlideTo(ScrollRectEx view, Component? entry)
    {
        const float GlideTime = 0.2f;
        var content = view.Content!;
        float start = content.AnchoredPosition.Y, at = start, target = Above(view, entry);
        view.StopMovement();
        for (float time = 0; time < GlideTime && MathF.Abs(content.AnchoredPosition.Y - at) < 1;)
        {
            at = float.Lerp(start, target, MathF.Min(1, (time += QelTime.DeltaTime) / GlideTime));
            content.AnchoredPosition = content.AnchoredPosition with { Y = at };
            yield return null;
        }
    }

    private static float Above(ScrollRectEx view, Component? entry) => entry == null ? 0 : Math.Min(
        entry.Transform.Parent!.Children.TakeWhile(other => other != entry.Transform)
            .Where(static other => other.SceneObject.ActiveSelf).Sum(static other => other.SceneObject.Rect.Size.Y + Theme.Gap),
        Math.Max(0, view.Content!.Size.Y - view.SceneObject.Rect.Size.Y));
}
