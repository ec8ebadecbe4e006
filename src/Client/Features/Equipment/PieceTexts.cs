using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;
using Piece = Qel.Objects.EquipItem;

/// <summary>How the screens of growth word a piece.</summary>
internal static class PieceTexts
{
    public const int ExpText = Texts.Exp;
    private const int UpgradeLimitText = 11189;

    extension(Piece piece)
    {
        public string NameText => piece.ItemTable!.ItemName.zorLevelString();

        public string SlotText => ItemHelper.GetEquipTextOfItemSubType(ItemRules.SlotOf(piece.EquipSlotType));

        public (string Name, string Value) MainStatTexts => (Utill.GetOptionString(piece.GetBaseStatusType(), piece.AttackType),
            ItemHelper.GetValueTypeOfStatus(piece.GetBaseStatusValue(), piece.GetBaseStatusType(), false));

        /// <summary>Within the grade that the preview has reached. At the cap the last grade stays full.</summary>
        public (int Have, int Need) ExpOfGrade
        {
            get
            {
                const EquipUpgradeType type = EquipUpgradeType.HeroEquip_Upgrade;
                bool capped = piece.Facts.IsCapped;
                int need = Math.Max(1, ItemHelper.GetExpInfo(type, piece.Upgrade - (capped ? 1 : 0), piece.ItemTier, piece.Evolve));
                return (
                    capped ? need : ItemHelper.GetCalcRemainCurrentExp(type, piece.Exp, piece.Upgrade, piece.ItemTier, piece.Evolve),
                    need
                );
            }
        }

        /// <summary>How far it can be upgraded at a step.</summary>
        public string UpgradeLimit(int transcend) =>
            string.Format(UpgradeLimitText.zorSystemString(), piece.Upgrade, ItemConst.GetEquipmentMaxUpgrade(transcend));

        public string OptionName(int option) => Utill.GetOptionString(piece.GetExtraStatusType(option), piece.AttackType);

        public string OptionValue(int option, float value) =>
            ItemHelper.GetValueTypeOfStatus(value, piece.GetExtraStatusType(option), piece.GetOptionTable(option) is { Rate: true });

        /// <summary>What an option has gained: as much as lies between the two numbers that the player reads.</summary>
        public string OptionGain(int option, float before, float after)
        {
            var (type, isRate) = (piece.GetExtraStatusType(option), piece.GetOptionTable(option) is { Rate: true });
            float Read(float value) => ItemHelper.GetValueTypeOfStatusResult(value, type, isRate);
            return ItemHelper.GetPlusValueTypeOfStatus(Read(after) - Read(before), type, isRate);
        }
    }

    public static string OutOf(int have, int need) => $"{Utill.GetNumericString(have)} / {Utill.GetNumericString(need)}";

    /// <summary>The card of a piece as it is at another step.</summary>
    public static void ShowAtStep(uItemCard card, Piece piece, int transcend)
    {
        uItemCardFunc.InitEquipItem(card, piece);
        card.SetTranscendStars(transcend);
        card.SetEquipTranscendObj();
    }
}
