using System.Globalization;

namespace Server.Features;

/// <summary>The codes of content/coupons.txt, each once for each player. What they bring comes by mail.</summary>
internal sealed class Coupons : Feature
{
    public const int Unknown = 1103, Used = 1104;

    private static readonly Dictionary<string, Prize[]> codes = Read();

    protected override void Open() => On<CouponUseReq>(Use);

    private CouponUseResp Use(Player player, CouponUseReq request)
    {
        string code = request.CouponNum.Trim().ToUpperInvariant();
        var used = player.Own<UsedCoupons>().Codes;
        Require(codes.ContainsKey(code), Unknown);
        Require(!used.Contains(code), Used);
        used.Add(code);
        foreach (var prize in codes[code]) player.SendMail(MailType.Coupon, prize);
        return new() { CouponNum = request.CouponNum };
    }

    private static Dictionary<string, Prize[]> Read()
    {
        using var text = new StreamReader(typeof(Coupons).Assembly.GetManifestResourceStream("coupons.txt")!);
        return text.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Where(static line => line[0] != '#')
            .Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .ToDictionary(static words => words[0].ToUpperInvariant(), static words => Array.ConvertAll(words[1..], PrizeOf));
    }

    private static Prize PrizeOf(string word)
    {
        int[] numbers = Array.ConvertAll(word.Split(':'), static number => int.Parse(number, CultureInfo.InvariantCulture));
        return new(numbers[0], numbers[1]);
    }
}

[Saved("coupons")]
internal sealed class UsedCoupons
{
    public List<string> Codes { get; set; } = [];
}
