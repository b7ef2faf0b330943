using System.Globalization;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Packer;

/// <summary>
/// Turns the rows of every "reward.csv" into entries of the drop configuration. A "Rewards" cell joins groups with "&amp;"; every group is
/// granted. A group picks one of its options, joined with "|", or several after a prefix such as "3 of ". An option is
/// "Kind id xCount @Weight": "Currency 1001 x50", "Item 4001 x2-5 @3", "Currency 1000 x1.5e6", or "None".
/// One that ends in "during 10551" drops only while that activity plays.
/// </summary>
public static partial class DropNotation
{
    private const int ActivityCondition = 1;

    public static JsonArray Compile(PackContext context)
    {
        var drops = new JsonArray();
        foreach (var file in context.Files("tables", "reward.csv").Select(path => new SourceFile(path, context)))
        {
            foreach (var row in file.Rows)
            {
                try
                {
                    var rewards = row.ElementAtOrDefault(Array.IndexOf(file.Titles, "Rewards"))?.Text ?? "";
                    var groups = new JsonArray([.. rewards.Split('&').Select(Group)]);
                    drops.Add(new JsonObject { ["DropID"] = row[0].Text, ["ContentGroup"] = groups });
                }
                catch (FormatException error)
                {
                    context.Error(file.Path, row[0].Line, "Rewards", error.Message);
                }
            }
        }

        return drops;
    }

    private static JsonNode Group(string text, int index)
    {
        var parts = text.Split(" of ");
        var picks = parts.Length > 1 ? int.Parse(parts[0], CultureInfo.InvariantCulture) : 1;
        return new JsonObject
        {
            ["SN"] = index + 1,
            ["ModeType"] = (int)DropWarehouseType.Alone,
            ["ModeArg"] = 1,
            ["ContentID"] = index + 1,
            ["ContentMin"] = picks,
            ["ContentMax"] = picks,
            ["ExtractType"] = 0,
            ["ItemGroup"] = new JsonArray([.. parts[^1].Split('|').Select(Option)]),
        };
    }

    private static JsonNode Option(string text, int index)
    {
        var match = OptionPattern().Match(text.Trim());
        if (!match.Success || !Enum.TryParse(match.Groups["kind"].Value, out DropContentItemType kind))
        {
            throw new FormatException($"\"{text.Trim()}\" is no reward; write for example \"Currency 1001 x50\"");
        }

        return new JsonObject
        {
            ["SN"] = index + 1,
            ["Weight"] = Part("weight", "1"),
            ["ItemType"] = (int)kind,
            ["ItemArg"] = Part("id", "0"),
            ["NumType"] = match.Groups["power"].Success ? 0 : 1,
            ["MinBase"] = Part("min", "1"),
            ["MaxBase"] = Part("max", Part("min", "1")),
            ["Power"] = Part("power", "0"),
            ["ConditionID"] = match.Groups["activity"].Success ? ActivityCondition : 0,
            ["ConditionArg"] = Part("activity", "0"),
        };

        string Part(string name, string fallback) => match.Groups[name].Success ? match.Groups[name].Value : fallback;
    }

    [GeneratedRegex(@"^(?<kind>[A-Za-z]+)( (?<id>\d+))?( x(?<min>[\d.]+)(-(?<max>[\d.]+))?(e(?<power>\d+))?)?"
        + @"( @(?<weight>\d+))?( during (?<activity>\d+))?$")]
    private static partial Regex OptionPattern();
}
