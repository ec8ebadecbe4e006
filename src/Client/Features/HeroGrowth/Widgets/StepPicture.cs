using Host;
using static Kit;

/// <summary>What a step can bring, in the room that a list with few cards leaves below them.</summary>
public class StepPicture : Component, ILook
{
    private const int MostFigures = 3;
    private const float LeastRoom = 76, Gap = 10, Below = 4, SignShare = 0.76f, GlowShare = 1.5f;

    private static readonly Color secret = new(0.1f, 0.06f, 0.22f);

    [Ui] private Image[] figures_;
    [Ui] private Image glow_, sign_;
    [Ui] private SceneObject question_;
    [Ui] private QelText words_;

    private int shown;

    public bool IsMade { get; private set; }

    Box ILook.Look()
    {
        var figures = Several(out figures_, MostFigures, static (out figure, _) => new Box("figure").As(out figure));
        var picture = Place([HeroDais.Light(0.7f).As(out glow_), .. figures, new Box("sign").As(out sign_), Won()])
            .Clipped()
            .On("well")
            .Before("hall_tales", 1.2f, Looks.FairView)
            .Over(Title("?").Sized(64f).Edged().As(out question_));
        sign_.RaycastTarget = false;
        return picture;
    }

    private Box Won() => Row(Title(out words_).Sized(52f).Tint(Theme.Gold).Edged().Left()).At(Alignment.MiddleCenter, 96, 0, 190, 70);

    /// <summary>One of them will come, and nobody knows who.</summary>
    public void ShowSecret(IEnumerable<int> skins) => Show([.. skins.Take(MostFigures).Select(IconAtlases.Standing)], null);

    public void ShowWon(Sprite? sign, string words) => Show([], sign, words);

    private void Show(Sprite[] figures, Sprite? sign, string words = "")
    {
        shown = figures.Length;
        IsMade = true;
        foreach (var (index, figure) in figures_.Index())
        {
            figure.SceneObject.SetActive(index < shown);
            if (index >= shown) continue;
            Looks.Show(figure, figures[index]);
            figure.Color = secret;
        }
        if (sign is not null) Looks.Show(sign_, sign);
        sign_.SceneObject.SetActive(sign is not null);
        words_.text = words;
        question_.SetActive(sign is null);
    }

    /// <summary>Takes the room below the last card, if that is enough.</summary>
    public void FitBelow(ScrollRectEx list)
    {
        if (list.Content is not { Parent: UIRect view } cards) return;
        float taken = cards.Height * cards.LocalScale.Y, room = view.Height - taken - Gap;
        bool isShown = IsMade && taken > 0 && room > LeastRoom;
        uItemCard.SetActive(SceneObject, isShown);
        var place = SceneObject.Rect;
        if (!isShown || MathF.Abs(place.Height - room) < 1) return;
        place.HoldFoot(room);
        glow_.Put(glow_.Transform.Parent!.SceneObject, Alignment.MiddleCenter, 0, 0, room * GlowShare, room * GlowShare);
        glow_.Transform.SetAsFirstSibling();
        float height = room - 2 * Below, step = place.Width * 0.9f / Math.Max(1, shown);
        for (int i = 0; i < shown; i++)
        {
            var size = figures_[i].Sprite!.Size;
            figures_[i].Rect.Hold(Alignment.LowerCenter, (i - (shown - 1) / 2f) * step, 0, height * size.X / size.Y, height);
        }
        sign_.Rect.Hold(Alignment.MiddleCenter, -height * SignShare, 0, height * SignShare, height * SignShare);
    }
}
