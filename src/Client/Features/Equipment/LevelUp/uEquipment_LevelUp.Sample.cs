/*
 * Fills the screen with a +2 piece and seven materials, passing over the locked one at offset 5.
 */
using Piece = Qel.Objects.EquipItem;

public partial class uEquipment_LevelUp : ISample
{
    void ISample.Fill()
    {
        long serial = EquipSamples.Piece(2);
        Init(0, serial);
        foreach (int i in (int[])[1, 2, 3, 4, 6, 7, 8]) RegistMaterial(serial + i);
    }
}
