/*
 * Turns three kinds of crafting news into windows. OnCreated subscribes one handler to each
 * message type, and each handler takes what it needs from the message and opens the matching
 * window through UIManager.
 */
using Host;
using Qel.Events.Item;
using Qel.Shared;

/// <summary>Hears, from the game's start on, what the player has made of his items, and opens the windows that show it.</summary>
public sealed class CraftNews : Component
{
    protected override void OnCreated()
    {
        Listen<CraftRewards>(OnRewards);
        Listen<PiecesCombined>(OnPiecesCombined);
        Listen<CostumeComposed>(OnCostumeComposed);
    }

    private static void OnRewards(CraftRewards news)
    {
        // The callback captures these values and not the message, so it doesn't depend on what the
        // message holds once the popup is there.
        var (rewards, showTotalCount, closed) = (news.rewards, news.showTotalCount, news.closed);
        UIManager.OpenUI<uRewardPopup>(
            eUIType.lobby_RewardPopup,
            popup =>
            {
                if (popup == null) return;
                popup.SetTitle(Texts.Rewards);
                popup.SetRewards(rewards, closed, false);
                popup.ActiveTotalCountDisplay(showTotalCount);
            }
        );
    }

    private static void OnPiecesCombined(PiecesCombined news)
    {
        var kind = news.kind;
        UIManager.OpenUI(eUIType.lobby_EquipItemCombineResult, new Equip_CombineResultInfo(news.serial, kind));
        // Only an equipment upgrade also closes the combine window; after other kinds it stays as
        // it is.
        if (kind == CombineType.M_EquipUpgrade) UIManager.CloseUI(eUIType.lobby_EquipItemCombine);
    }

    private static void OnCostumeComposed(CostumeComposed news)
    {
        // Captured for the callback below, which opens the result window when the combine
        // direction calls it.
        int made = news.itemIndex;
        var show = new CombineEvolutionDirectionInfo();
        show.SetInfo(
            uCombineDirection.GrowthType.Combine,
            uCombineDirection.ContentsType.CostumeCombine,
            news.firstParcel,
            news.secondParcel,
            () => UIManager.OpenUI(eUIType.lobby_Costume_CraftResult, made)
        );
        UIManager.OpenUI(eUIType.lobby_CombineDirection, show);
    }
}
