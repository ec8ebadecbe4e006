using Piece = Qel.Objects.EquipItem;

public partial class uEquipment_LevelUp : ISample
{
    void ISample.Fill()
    {
        long serial = EquipSamples.Piece(2);
        Init(0, serial);
        for (int i = 1; i < 4; i++) RegistMaterial(serial + i);
    }
}
