/*
 * Shows sample piece 0 as the outcome of an EquipEvolve combine.
 */
using Qel.Shared;

public partial class uEquipment_CombineResult : ISample
{
    object ISample.Parameter() => new Equip_CombineResultInfo(EquipSamples.Piece(0), CombineType.EquipEvolve);
}
