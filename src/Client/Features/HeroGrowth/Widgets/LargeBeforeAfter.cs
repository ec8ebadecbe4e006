using Host;
using static Kit;

/// <summary>What a step of growth is about, in large letters: as it is, and as it will be where that differs.</summary>
public class LargeBeforeAfter : Component, ILook
{
    private const int Short = 4;

    [Ui] private QelText curLevelText_, nextLevelText_;
    [Ui] private SceneObject past_;

    Box ILook.Look() => Row(Row(Value(out curLevelText_).Sized(30f).Edged(), Picture("next", 26)).Tight().Hug().As(out past_),
        Value(out nextLevelText_).Sized(46f).Tint(Theme.Gold).Edged()).Tight().Hug();

    public void Show(string now, string then)
    {
        (curLevelText_.text, nextLevelText_.text) = (now, then);
        past_.SetActive(now != then);
        // Words need more room than a number.
        (curLevelText_.FontSize, nextLevelText_.FontSize) = then.Length > Short ? (24, 34) : (30, 46);
    }
}
