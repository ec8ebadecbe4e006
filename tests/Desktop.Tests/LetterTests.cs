using Host;
using Host.Desktop.Letters;

namespace Desktop.Tests;

public class LetterTests
{
    [Theory]
    [InlineData(13)]
    [InlineData(18)]
    [InlineData(28)]
    [InlineData(44)]
    public void A_stroke_alone_is_as_strong_as_one_beside_others(int size)
    {
        Assert.SkipWhen(Fonts.Find('l', LetterStyle.Bold) is null, "no font is installed");
        // Above its arch an h is nothing but a stroke.
        float beside = Stroke('h', 0), alone = Stroke('l', 0), between = Stroke('l', .5f);
        Assert.InRange(alone, beside - .25f, beside + .25f);
        Assert.InRange(between, beside - .25f, beside + .25f);

        // How many pixels of the row a fifth below its top the letter covers.
        float Stroke(char letter, float shift)
        {
            var pen = new LetterPen();
            Assert.True(pen.Draw(letter, size, LetterStyle.Bold, shift));
            float sum = 0;
            foreach (float pixel in pen.Coverage.Slice(pen.Height / 5 * pen.Width, pen.Width)) sum += pixel;
            return sum;
        }
    }
}
