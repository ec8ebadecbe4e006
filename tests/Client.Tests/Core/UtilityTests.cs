/*
 * Checks the helpers of the client by calling them and comparing results with fixed values:
 * numbers and times as text, name rules, password-hidden texts, ground geometry, seeded chance,
 * query text, enumeration names and skill descriptions. Most tests only call and compare. A few
 * lean on state outside themselves, such as the language setting, the world's random seed, the log
 * or a static table. The test that fills the static table empties it again.
 */
using System.Globalization;
using System.Numerics;
using Host;
using Qel.Shared;

namespace Client.Tests.Core;

public class UtilityTests : ClientWorld
{
    /// <summary>
    /// Digits are cut, not rounded: 99,999 gives 99.9K, since 100K would claim more than is there.
    /// The decimal is dropped from 150,400, which gives 150K.
    /// </summary>
    [Theory, InlineData(9_999, "9,999"), InlineData(28_640, "28.6K"), InlineData(99_999, "99.9K"), InlineData(150_400, "150K"), InlineData(2_000_000, "2M")]
    public void A_short_number_never_promises_too_much(long value, string text) => Assert.Equal(text, Utill.GetShortString(value));

    /// <summary>
    /// Units change at 10,000 (만) and 100,000,000 (억), so 48,640 is 4.864만 and is cut to 4.8만.
    /// </summary>
    [Theory, InlineData(9_999, "9,999"), InlineData(48_640, "4.8만"), InlineData(12_345_678, "1,234만"), InlineData(1_230_000_000, "12.3억")]
    public void Koreans_count_in_ten_thousands(long value, string text)
    {
        DesignConfig.GlobalDataConfig.Language = eLocalize.kor;
        Assert.Equal(text, Utill.GetShortString(value));
    }

    /// <summary>
    /// The limits 2 and 10 count characters, so one letter and eleven letters fail. "가ㄱ" has a
    /// fitting length but fails for its lone consonant.
    /// </summary>
    [Theory]
    [InlineData("Abc123", true)]
    [InlineData("가나다", true)]
    [InlineData("ローマ", true)]
    [InlineData("漢字", true)]
    [InlineData("가ㄱ", false)]
    [InlineData("a b", false)]
    [InlineData("a-b", false)]
    [InlineData("a", false)]
    [InlineData("abcdefghijk", false)]
    public void Names_hold_letters_and_digits_and_no_single_parts_of_syllables(string name, bool allowed) =>
        Assert.Equal(allowed, Utill.CheckInputString(name, 2, 10));

    [Fact]
    public void Numbers_and_times_are_written_as_players_read_them()
    {
        // Zero has no Roman form and gives an empty text; 4000 simply repeats M.
        Assert.Equal(("MCMXCIV", "MMMCMXCIX", "MMMM", ""), (Utill.ConvertToRoman(1994), Utill.ConvertToRoman(3999), Utill.ConvertToRoman(4000), Utill.ConvertToRoman(0)));
        // Hours run past 24 instead of turning into days, and fractions of a second are dropped:
        // 90000.9 seconds are 25:00:00.
        Assert.Equal(("00:00:59", "25:00:00"), (Utill.DateTime(59), Utill.DateTime(TimeSpan.FromSeconds(90000.9))));
        Assert.Equal("1,234,567", Utill.GetNumericString(1234567));
        Assert.Equal("<color=#FF8000FF>{0}</color>", new Color(1, 0.5f, 0).ToHtmlStringFormat());
        // Atoi gives 0 instead of throwing for null, empty and overflowing text; 2147483648 is one
        // more than an int holds.
        Assert.Equal((0, 0, -12, 0), ("2147483648".Atoi(), "".Atoi(), " -12 ".Atoi(), ((string?)null).Atoi()));
        Assert.Equal(("512.00Byte", "1.00KB", "3.00MB"), (QelMemoryViewer.GetSize(512), QelMemoryViewer.GetSize(1024), QelMemoryViewer.GetSize(3 << 20)));
    }

    [Fact]
    public void Texts_can_be_hidden_with_a_password()
    {
        string hidden = Utill.Des.Encode("12345678", "한글 text");
        // Decoding with a short password or from text that is no cipher gives an empty text, not
        // an exception.
        Assert.Equal(("한글 text", "", "", ""), (Utill.Des.Decode("12345678", hidden), Utill.Des.Decode("1234", hidden), Utill.Des.Decode("12345678", "?"), Utill.Des.Encode("", "x")));
    }

    [Fact]
    public void Places_on_the_ground()
    {
        // The corners differ in height on purpose, because the ground tests below must look at x
        // and z only.
        Vector3 a = new(0, 5, 0), b = new(4, -3, 0), c = new(0, 9, 4);
        Assert.Equal((true, false), (Utill.PointInTriangle(new(1, 0, 1), a, b, c), Utill.PointInTriangle(new(3, 0, 3), a, b, c)));
        // The point (5, 7, 0) lies 1 beyond the end b, so the distance is to the segment; to an
        // endless line it would be 0.
        Assert.Equal((2, 1), (Utill.DistancePointToLine(new(2, 0, 2), a, b), Utill.DistancePointToLine(new(5, 7, 0), a, b)));
        // With true the height is left out: 3 and 4 give 5. Without it the height of 5 counts too:
        // 9 + 25 + 16 = 50.
        Assert.Equal((5, MathF.Sqrt(50)), (QelVector3.CalcDistance(a, new(3, 0, 4), true), QelVector3.CalcDistance(a, new(3, 0, 4))));
        Assert.Equal(0, Vector3.Distance(new(2, 0, 0), Utill.GetRotateVector(Vector3.Zero, Vector3.UnitZ, 90, 2)), 4);
        var half = Utill.SmoothLookAt(Vector3.Zero, Quaternion.Identity, Vector3.UnitX, 45);
        Assert.Equal(45, Angles.Of(half).Y, 2);
    }

    [Fact]
    public void Chance_repeats_with_the_seed_of_the_world()
    {
        int[] drawn = Utill.RandomRange(5, 10, 15);
        // The upper bound is exclusive and no number comes twice, so five draws from 10 to 15 use
        // up the range; a sixth has to throw.
        Assert.Equal([10, 11, 12, 13, 14], drawn.Order());
        Restart();
        // Compares the order of the draws too, so the restart must bring back the same sequence
        // and not just the same set.
        Assert.Equal(drawn, Utill.RandomRange(5, 10, 15));
        Assert.Throws<ArgumentOutOfRangeException>(() => Utill.RandomRange(6, 10, 15));
    }

    /// <summary>
    /// The second 3 is skipped, and -1 is written as 0.
    /// </summary>
    [Fact]
    public void Conditions_name_each_number_once() =>
        Assert.Equal(" where id='3' or id='0'", Utill.SafeGetWhereQuery("id", [3, -1, 3], "or"));

    [Fact]
    public void Names_of_enumerations_may_be_wrong()
    {
        // Case is ignored. An unknown name gives the default member and leaves a warning in the
        // log.
        Assert.Equal((eLayer.Hero, eLayer.Default), ("hERO".GetEnumParse<eLayer>(), "nobody".GetEnumParse<eLayer>()));
        Assert.Contains("Warning: nobody is not a member of the enumeration.", Logged);
        Assert.Equal(eTag.Enemy, new SceneObject { Tag = "enemy" }.GetTag());
    }

    [Fact]
    public void Hits_that_follow_in_a_circle_are_told_once()
    {
        // Row 1 points to row 2 and row 2 back to row 1, so the description has to stop after two
        // lines.
        foreach (int index in (int[])[1, 2])
            SkillHitTable.table_.AddData(index, new() { Index = index, AddSkillHit = 3 - index, StatusType = (short)StatusType.HP });
        try { Assert.Equal(2, Utill.GetSkillDesc(1, 1, 1).Split('\n').Length); }
        finally { SkillHitTable.table_.UnLoad(); }
    }
}
