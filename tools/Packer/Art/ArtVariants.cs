/*
 * Reads lines that either define a named ramp of colours or describe a variant: its name, its
 * original, and swaps such as coral>sky. Parse turns the swaps of a variant into one table from
 * old to new colour, which Recolor later applies to the text of the SVG.
 */
using System.Text.RegularExpressions;

namespace Packer;

/// <summary>Reads the list of drawings that are copies of others with whole colour ramps exchanged.</summary>
public static partial class ArtVariants
{
    public sealed record Variant(ScriptLine Line, Dictionary<string, string> Colors)
    {
        public string Name => Line.Keyword;

        public string Original => Line[1];

        /// <summary>
        /// Colours are looked up in upper case, so the ramps must be written that way. A colour
        /// outside the table stays as it was.
        /// </summary>
        public string Recolor(string svg) =>
            HexColor().Replace(svg, match => "#" + Colors.GetValueOrDefault(match.Value[1..].ToUpperInvariant(), match.Value[1..]));
    }

    public static List<Variant> Parse(IEnumerable<ScriptLine> lines)
    {
        Dictionary<string, string[]> ramps = [];
        List<Variant> variants = [];
        foreach (var line in lines)
        {
            if (line.Keyword == "ramp")
            {
                // A ramp must stand above the variants that use it.
                ramps[line[1]] = line.Words[2..];
            }
            else
            {
                // A colour may be swapped only once per variant, since ToDictionary refuses a
                // repeated key.
                variants.Add(new Variant(line, line.Words.Skip(2).SelectMany(swap => Exchange(line, swap, ramps)).ToDictionary()));
            }
        }

        return variants;
    }

    /// <summary>
    /// Pairs the colours by position. If the target ramp is shorter, its last colour repeats: four
    /// colours onto three use places 0, 1, 2 and 2.
    /// </summary>
    private static IEnumerable<(string, string)> Exchange(ScriptLine line, string swap, Dictionary<string, string[]> ramps) =>
        swap.Split('>') is [var from, var to] && ramps.ContainsKey(from) && ramps.ContainsKey(to)
            ? ramps[from].Select((color, i) => (color, ramps[to][Math.Min(i, ramps[to].Length - 1)]))
            : throw line.Error($"'{swap}' is not two ramps like coral>sky");

    [GeneratedRegex("#[0-9A-Fa-f]{6}")]
    private static partial Regex HexColor();
}
