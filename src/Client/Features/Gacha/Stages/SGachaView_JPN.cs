using System.Numerics;
using Device;
using Host;
using Qel.Shared;
using QelNotify.Lobby;

/// <summary>The place behind the shop, where the keeper of the chosen goods stands.</summary>
public class SGachaView_JPN : FigureView
{
    /// <summary>Which figure stands on a stage.</summary>
    public class ModelInfo
    {
        public int SkinIndex { get; private set; }
        public string PrefabName { get; private set; } = "";
        public bool IsEmpty { get; private set; } = true;

        public void SetInfo(int skinIndex, string prefabName) => (SkinIndex, PrefabName, IsEmpty) = (skinIndex, prefabName, false);
        public void SetEmpty() => IsEmpty = true;
    }

    private static readonly Vector3 besideTheGoods = new(-3.09f, 1.46f, -8.9f), beforeTheHeroes = new(-0.76f, 1.23f, -10.4f);
    private static readonly Vector3 leftOfTheHeroes = new(-2.68f, 0, 0);

    /// <summary>How much the keeper grows with the width that a screen has beyond the usual.</summary>
    private const float KeeperGrowth = 0.8f;

    /// <summary>The keeper beside the goods: her scale, and the degrees by which she and her counter are turned to the player.</summary>
    private const float KeeperScale = 1.22f, KeeperAngle = 20;

    [Set] private Camera eye_ = null!;
    [Set] private SceneObject counter_ = null!;

    protected override void Choose(SetShopMainSpineModel wanted)
    {
        bool isSummon = wanted.townContents == TownContents.Gacha;
        eye_.Transform.LocalPosition = isSummon ? beforeTheHeroes : besideTheGoods;
        counter_.SetActive(!isSummon);
        frame_.Transform.LocalPosition = isSummon ? leftOfTheHeroes : Vector3.Zero;
        float wider = MathF.Max(0, DeviceManager.AspectRatio - DeviceManager.DefaultAspectRatio);
        frame_.Transform.LocalScale = new(isSummon ? 1 : KeeperScale + wider * KeeperGrowth);
        frame_.Transform.LocalRotation = isSummon
            ? Quaternion.Identity
            : Quaternion.CreateFromYawPitchRoll(KeeperAngle * Angles.Degree, 0, 0);
        // Beside a full shelf of the cash shop there is no room for her.
        if (
            wanted
            is { townContents: TownContents.CashShop, cashShopType: CashShopType.None }
                or { townContents: TownContents.Store or TownContents.Costume }
        )
            modelInfo_.SetInfo(52, "p_cafrikaspine_g_02_skin");
        else if (isSummon)
            SetModelInfoOfTreasureType(wanted.treasureType.BaseKind());
    }

    private void SetModelInfoOfTreasureType(TreasureType kind)
    {
        switch (kind)
        {
            case TreasureType.Hero or TreasureType.SelectHero or TreasureType.FirstSummonHero10:
                modelInfo_.SetInfo(352, "m_joddspine_g_01_skin");
                break;
            case TreasureType.SealHero or TreasureType.LegendHero: modelInfo_.SetInfo(353, "m_joddspine_g_02_skin"); break;
            case TreasureType.Accessories or TreasureType.LegendAccessories: modelInfo_.SetInfo(331, "p_vekispine_g_02_skin"); break;
            case TreasureType.SealAccessories: modelInfo_.SetInfo(332, "p_vekispine_g_03_skin"); break;
        }
    }
}
