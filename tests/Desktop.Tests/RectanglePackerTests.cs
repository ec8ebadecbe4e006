using Host.Desktop.Flat;

namespace Desktop.Tests;

public class RectanglePackerTests
{
    [Fact]
    public void Rectangles_never_overlap_and_leave_little_empty()
    {
        const int Size = 512;
        var (random, room) = (new Random(7), new RectanglePacker(Size, Size / 2));
        var owners = new int[Size, Size];
        int failures = 0;
        for (int next = 1; failures < 20; next++)
        {
            if (next == 200) room.Grow(Size, Size);
            int width = random.Next(4, 48), height = random.Next(4, 48);
            if (!room.TryPlace(width, height, out int left, out int top))
            {
                if (next > 200) failures++;
                continue;
            }
            for (int x = left; x < left + width; x++)
                for (int y = top; y < top + height; y++)
                {
                    Assert.Equal(0, owners[x, y]);
                    owners[x, y] = next;
                }
        }
        Assert.True(room.Taken > Size * Size * .85, $"{room.Taken * 100 / (Size * Size)} % are taken.");
    }
}
