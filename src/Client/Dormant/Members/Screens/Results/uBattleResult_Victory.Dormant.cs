public partial class uBattleResult_Victory
{
    private const int NewSpiritText = 4231;
    public void OnEquipMount() => Dialog.Note(Texts.NotWrittenYet);

    public void ShowSpiritReward()
    {
        // The pattern fails for null as well as for an empty list, so no popup opens without
        // spirits.
        if (gained.SpiritRewards is not [_, ..] spirits) return;
        UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
        {
            if (popup == null) return;
            popup.SetTitle(NewSpiritText);
            // A spirit without an item row is left out, while the popup still opens with the
            // others.
            foreach (var spirit in spirits)
                if (Qel.Logics.Spirit.instance.GetItemTable(spirit.Unit) is { } row)
                    popup.AddRewards(Qel.Objects.Item.ItemType.Item, row.Index, 0);
        });
    }
}
