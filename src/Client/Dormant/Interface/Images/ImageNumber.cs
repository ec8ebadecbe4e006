/*
 * Draws a whole number as a row of digit images, with a chosen size, spacing and alignment. The
 * setters of Number, Size, Space and Aliement all end in SetNumber, which gets enough images from
 * ReserveImageComponent, gives each its sprite, adds up the width of the row and then puts the
 * digits in place from left to right. Images are kept for later numbers and only switched off when
 * a shorter one needs fewer.
 */
using System.Globalization;
using Host;

/// <summary>A number drawn with one image for each digit.</summary>
public class ImageNumber : Component
{
    public enum eAliement_Type { Center, Left, Right }

    [Set] public Sprite?[] imageFont_ = new Sprite?[10];
    [Set] private int number_;
    [Set] private float sizeRate_ = 1;
    [Set] private float space_;
    [Set] private eAliement_Type aliement_;

    private readonly List<Image> numberImages_ = [];

    public Sprite?[] ImageFont => imageFont_;
    public List<Image> NumberImages => numberImages_;
    public int Number { get => number_; set => SetNumber(value, sizeRate_); }
    public float Size { get => sizeRate_; set => SetNumber(number_, value); }

    /// <summary>Between two digits.</summary>
    public float Space
    {
        get => space_;
        set
        {
            space_ = value;
            SetNumber(number_, sizeRate_);
        }
    }
    public eAliement_Type Aliement
    {
        get => aliement_;
        set
        {
            aliement_ = value;
            SetNumber(number_, sizeRate_);
        }
    }

    /// <summary>
    /// Negative numbers become 0. With digits 10 wide, a rate of 1 and a space of 2, 123 is 3 * 10
    /// + 2 * 2 = 34 wide. Centred, it starts at -17, its digits stand at -17, -5 and 7, and it ends
    /// at 17.
    /// </summary>
    public void SetNumber(int number, float widthRate)
    {
        (number_, sizeRate_) = (Math.Max(number, 0), widthRate);
        string digits = number_.ToString(CultureInfo.InvariantCulture);
        ReserveImageComponent(digits.Length);
        float whole = space_ * (digits.Length - 1);
        for (int i = 0; i < numberImages_.Count; i++)
        {
            var image = numberImages_[i];
            image.SceneObject.SetActive(i < digits.Length);
            if (i >= digits.Length) continue;
            // The text holds only 0 to 9, so imageFont_ needs ten entries in that order. The
            // sprite is set before the width is measured below.
            image.Sprite = imageFont_[digits[i] - '0'];
            image.Name = digits[i..(i + 1)];
            whole += Layouts.PreferredWidth(image.Rect) * sizeRate_;
        }
        float x = aliement_ switch { eAliement_Type.Left => 0, eAliement_Type.Right => -whole, _ => -whole / 2 };
        for (int i = 0; i < digits.Length; i++) x += Place(numberImages_[i].Rect, x) + space_;
    }

    public void ReserveImageComponent(int needCount)
    {
        while (numberImages_.Count < needCount)
            numberImages_.Add(new SceneObject("digit", SceneObject, ui: true).AddComponent<Image>());
    }

    /// <param name="isImmediate">Now instead of at the end of the frame.</param>
    public void Clear(bool isImmediate)
    {
        foreach (var image in numberImages_)
            if (isImmediate) DestroyNow(image.SceneObject); else Destroy(image.SceneObject);
        // Emptied at once even when the objects live on until the end of the frame, so the next
        // SetNumber makes new images.
        numberImages_.Clear();
    }

    /// <summary>
    /// Images that are already there are used before new ones are made.
    /// </summary>
    protected override void OnCreated() => SceneObject.CollectComponents(numberImages_, includeInactive: true);

    // Digits hold on to their left side, so that the row begins and ends where it should.
    private float Place(UIRect digit, float x)
    {
        digit.Pivot = digit.Pivot with { X = 0 };
        digit.SizeDelta = new(Layouts.PreferredWidth(digit) * sizeRate_, Layouts.PreferredHeight(digit) * sizeRate_);
        digit.AnchoredPosition = digit.AnchoredPosition with { X = x };
        return digit.Width;
    }
}
