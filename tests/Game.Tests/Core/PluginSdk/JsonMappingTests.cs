/*
 * Checks how Json and ObjParser turn text into objects and objects into text. The tests move from
 * raw values, through text that is no JSON, to whole objects. Hero takes awkward member types
 * through a full round trip, while Marked shows which members get a key, what the key is called
 * and what a partial text leaves alone. The tests share no state and set up no stage.
 */
using VURUD.Util;

namespace Game.Tests;

public sealed class JsonMappingTests
{
    [Theory]
    [InlineData("""{"b":[1,2.5,null,true],"a":{}}""")]
    [InlineData("""["\"\\\b\f\n\r\t /~\u007f\u602a\ud83d\ude00"]""")]
    [InlineData("1E+20")]
    [InlineData("18446744073709551615")]
    public void ValuesAreWrittenAsTheyWereRead(string json) => Assert.Equal(json, Json.Serialize(Json.Deserialize(json)));

    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("[1] 2")]
    public void WhatIsNoJsonGivesNothing(string text) => Assert.Null(ObjParser.ParseObj<List<int>>(text));

    [Fact]
    public void AnObjectSurvivesItsOwnText()
    {
        // The values sit where a careless number path loses them: ulong.MaxValue is beyond both
        // long and the exact range of double, 1e-7 needs its exponent or many decimals, and NaN
        // has no number form in JSON at all.
        var hero = new Hero
        {
            Name = "怪獣",
            Power = 1e-7,
            Size = float.MaxValue,
            Rank = ulong.MaxValue,
            Stars = 5,
            Letter = 'x',
            Job = DayOfWeek.Friday,
            Born = new DateTime(2026, 3, 4, 10, 0, 0, 7, DateTimeKind.Utc),
            Steps = [[1, 2], [3]],
            Places = [new Hero { Name = "inner" }],
            Wins = { [DayOfWeek.Monday] = 3 },
            Odd = double.NaN,
            Place = new Vector2(1.5f, 2),
        };

        var copy = ObjParser.ParseObj<Hero>(ObjParser.ToJson(hero))!;

        Assert.Equivalent(hero, copy, strict: true);
        Assert.Equal([[1, 2], [3]], ObjParser.ParseObj<List<List<int>>>(ObjParser.ToJson(hero.Steps))!);
    }

    [Fact]
    public void KeysFollowTheMarkersAndOnlyGivenMembersChange()
    {
        // The static Shared and the getter-only ReadOnly get no key. Level is written without a
        // marker, a bare JsonField turns Id into "id", and a named one replaces Label by "text".
        Assert.Equal(
            """{"id":0,"Level":1,"text":"","Kept":"initial"}""", ObjParser.ToJson(new Marked()));

        // The marker renamed Label to "text", so the key "Label" matches nothing and the member
        // stays empty. 2.0 still fits the byte Level, null leaves Kept at "initial", and ReadOnly
        // has no setter to receive the 9.
        var read = ObjParser.ParseObj<Marked>("""{"id":5,"Level":2.0,"Label":"x","Kept":null,"ReadOnly":9}""")!;
        Assert.Equal((5, 2, "", "initial"), (read.Id, read.Level, read.Label, read.Kept));
        Assert.ThrowsAny<FormatException>(() => ObjParser.ParseObj<Marked>("""{"id":"many"}"""));
    }

    private sealed class Marked
    {
        public static int Shared { get; set; } = 1;

        [JsonField]
        public int Id = 0;

        public byte Level = 1;

        [JsonField("text")]
        public string Label { get; set; } = "";

        public string? Kept { get; set; } = "initial";

        public int ReadOnly => Id;
    }

    private sealed class Hero
    {
        public string Name { get; set; } = "";
        public double Power { get; set; }
        public float Size { get; set; }
        public ulong Rank { get; set; }
        public short? Stars { get; set; }
        public char Letter { get; set; }
        public DayOfWeek Job { get; set; }
        public DateTime Born { get; set; }
        public List<List<int>> Steps { get; set; } = [];
        public Hero[] Places { get; set; } = [];
        public Dictionary<DayOfWeek, int> Wins { get; set; } = [];
        public double Odd { get; set; }
        public Vector2? Place { get; set; }
    }
}
