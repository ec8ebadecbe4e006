/*
 * Opens the screen in EquipEvolve mode for a piece with five stars, then sets EquipSamples.Twin as
 * its material.
 */
using Qel.Shared;
using Piece = Qel.Objects.EquipItem;

public partial class uEquipment_Combine : ISample
{
    object ISample.Parameter()
    {
        var param = Param.Pop();
        (param.Serial, param.CombineType) = (EquipSamples.Piece(10, stars: 5), CombineType.EquipEvolve);
        return param;
    }

    void ISample.Fill() => SetMaterial(EquipSamples.Twin);
}
