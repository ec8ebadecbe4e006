using Host;
using static Kit;
using Piece = Qel.Objects.EquipItem;

/// <summary>The stars of a piece in one great row, in which the newest shines: what a deed is done for, or has brought.</summary>
public class GreatStars : Component, ILook
{
    private const int Most = 6;
    private const float NewStar = 1.25f, Light = 2.1f;
    private static readonly Color violet = Color.Hex("A866FF"), golden = Color.Hex("FFC24E");

    [Ui] private List<Image> stars_, shines_;

    protected virtual float Size => 56;

    protected virtual string Ground => "shade";

    Box ILook.Look()
    {
        shines_ = [];
        return Row(Several(out stars_, Most, Star)).Gap(Size * 0.3f).Center().On(Ground).Pad(10, Size / 7);
    }

    /// <param name="transcend">The step at which the piece is shown.</param>
    /// <param name="newest">Counted from 0; -1 where none was gained.</param>
    public void Show(Piece piece, int transcend, int newest)
    {
        PieceResult.ShowStars(stars_, piece, transcend);
        foreach (var (index, star) in stars_.Index())
        {
            bool isNew = index == newest;
            star.SceneObject.SetActive(index < Math.Max(piece.Evolve, transcend));
            star.Transform.LocalScale = new(isNew ? NewStar : 1);
            shines_[index].SceneObject.SetActive(isNew);
            shines_[index].Color = (index < transcend ? violet : golden) with { A = 0.6f };
        }
    }

    private Box Star(out Image star, int _)
    {
        var box = Picture(out star, "star", Size).Over(Picture(out Image shine, size: Size * Light, name: "shine"));
        Looks.Show(shine, "particle/glow");
        shine.Additive = 1;
        shines_.Add(shine);
        return box;
    }
}

/// <summary>Great stars on the board of a work.</summary>
public sealed class GreatStarsOfWork : GreatStars
{
    protected override float Size => 40;

    protected override string Ground => "amount";
}
