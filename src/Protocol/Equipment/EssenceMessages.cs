/*
 * Carries further equipment requests: unsealing a piece, assembling essences singly or as a chain,
 * collecting a mileage reward and asking for the catalog. The plain assembly starts from one
 * source item and learns the product from the answer, while the chain names the product and sends
 * a list of sources. Their ids lie outside the range of EquipItemEventType, and the catalog has
 * its own at 3002 and 3003.
 */
using Halvex;

namespace Qel.Shared;

[Message(324)]
public partial class EquipUnSealingReq : Request
{
    public partial long SerialId { get; set; }
}

[Message(325)]
public partial class EquipUnSealingResp : Response
{
    public partial long SerialId { get; set; }
}

[Message(342)]
public partial class EssenceAssemblyReq : Request
{
    public partial short CombineTypeValue { get; set; }
    public partial int SrcItemId { get; set; }
    public partial int SrcItemCount { get; set; }
}

[Message(343)]
public partial class EssenceAssemblyResp : Response
{
    public partial short CombineTypeValue { get; set; }
    public partial int SrcItemId { get; set; }
    public partial int SrcItemCount { get; set; }
    /// <summary>
    /// The request names only the source and the combine type, so the client learns the product and
    /// its count here.
    /// </summary>
    public partial int DstItemId { get; set; }
    public partial int DstItemCount { get; set; }
    public partial int CostGameMoney { get; set; }
}

[Message(344)]
public partial class EssenceAssemblyChainReq : Request
{
    public partial short CombineTypeValue { get; set; }
    /// <summary>
    /// May be null as well as empty, so test it before looping; the answer has a list of the same
    /// type.
    /// </summary>
    public partial List<MaterialItemInfo>? SrcItem { get; set; }
    public partial int DstItemId { get; set; }
    public partial int DstItemCount { get; set; }
}

[Message(345)]
public partial class EssenceAssemblyChainResp : Response
{
    public partial short CombineTypeValue { get; set; }
    public partial List<MaterialItemInfo>? SrcItem { get; set; }
    public partial int DstItemId { get; set; }
    public partial int DstItemCount { get; set; }
    public partial int CostGameMoney { get; set; }
}

[Message(356)]
public partial class EquipMileageRewardReq : Request
{
    public partial sbyte TargetReward { get; set; }
}

[Message(357)] public partial class EquipMileageRewardResp : Response;
[Message(3002)] public partial class EquipCatalogReq : Request;

[Message(3003)]
public partial class EquipCatalogResp : Response
{
    /// <summary>
    /// Ints, so these cannot be the long serials that name single pieces elsewhere.
    /// </summary>
    public partial List<int>? EquipLists { get; set; }
}
