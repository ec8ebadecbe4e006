using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("the tutorial's state")]
public class Tutorial : BaseLogic<Tutorial>
{
    [Pending("the tutorial's state")]
    public bool CheckTutorial(Action? callback)
    {
        Pending.Note();
        return default;
    }

    [Pending("the tutorial's state")]
    public int GetStep(TutorialType type)
    {
        Pending.Note();
        return default;
    }

    [Pending("the tutorial's state")]
    public void SetStep(TutorialType type, int step) => Pending.Note();
}
