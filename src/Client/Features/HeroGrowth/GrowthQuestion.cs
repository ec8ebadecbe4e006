using Host;
using Qel.Shared;

/// <summary>What is asked before something is spent for good.</summary>
public static class GrowthQuestion
{
    public static void Ask(int question, Action confirmed) =>
        uPopupCommon.OpenUI(
            PopupType.TitleConfirmMulti,
            question.zorSystemString(),
            Texts.Notice,
            Texts.Ok,
            Texts.Cancel,
            yes =>
            {
                if (yes)
                    confirmed();
            }
        );

    public static void Tell(int notice, Action then) => uPopupCommon.OpenUI(PopupType.Default, notice.zorSystemString(), _ => then());
}
