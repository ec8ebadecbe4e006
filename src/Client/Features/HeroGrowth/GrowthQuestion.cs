using Host;
using Qel.Shared;

/// <summary>What is asked before something is spent for good.</summary>
public static class GrowthQuestion
{
    private const int Title = 1132, Yes = 1040, No = 1041;

    public static void Ask(int question, Action confirmed) =>
        uPopupCommon.OpenUI(PopupType.TitleConfirmMulti, question.zorSystemString(), Title, Yes, No, yes => { if (yes) confirmed(); });

    public static void Tell(int notice, Action then) => uPopupCommon.OpenUI(PopupType.Default, notice.zorSystemString(), _ => then());
}
