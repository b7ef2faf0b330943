using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Packer;

/// <summary>
/// Turns the rows of every "reward.csv" into entries of the drop configuration. A "Rewards" cell joins groups with "&amp;". Every group is
/// granted, except that only one is drawn from those that begin with a weight, such as "@3 Currency 1001 x50". A group picks one of its
/// options, joined with "|", or as many as a prefix says: "3 of ", "2-4 of ", or "2 different of " when none may come twice.
/// An option is "Kind id xCount @Weight": "Currency 1001 x50", "Item 4001 x2-5 @3", "Currency 1000 x1.5-2e6", or "None". One that ends in
/// "during 10551" drops only while that activity plays, and one that ends in "with 107" only for owners of that role.
/// </summary>
public static partial class DropNotation
{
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
        var match = GroupPattern().Match(text.Trim());
        var (weight, least, most) = (match.Groups["weight"], match.Groups["least"], match.Groups["most"]);
        return new JsonObject
        {
            ["SN"] = index + 1,
            ["ModeType"] = (int)(weight.Success ? DropWarehouseType.Weight : DropWarehouseType.Alone),
            ["ModeArg"] = weight.Success ? weight.Value : "1",
            ["ContentID"] = index + 1,
            ["ContentMin"] = least.Success ? least.Value : "1",
            ["ContentMax"] = most.Success ? most.Value : least.Success ? least.Value : "1",
            ["ExtractType"] = match.Groups["different"].Success ? 1 : 0,
            ["ItemGroup"] = new JsonArray([.. match.Groups["options"].Value.Split('|').Select(Option)]),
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
            ["ConditionID"] = (int)(match.Groups["condition"].Value switch
            {
                "during" => DropContentConditionType.Activity,
                "with" => DropContentConditionType.HasRole,
                _ => DropContentConditionType.None,
            }),
            ["ConditionArg"] = Part("argument", "0"),
        };

        string Part(string name, string fallback) => match.Groups[name].Success ? match.Groups[name].Value : fallback;
    }

    [GeneratedRegex(@"^(@(?<weight>\d+) )?((?<least>\d+)(-(?<most>\d+))? (?<different>different )?of )?(?<options>.*)$")]
    private static partial Regex GroupPattern();

    [GeneratedRegex(@"^(?<kind>[A-Za-z]+)( (?<id>\d+))?( x(?<min>[\d.]+)(-(?<max>[\d.]+))?(e(?<power>\d+))?)?"
        + @"( @(?<weight>\d+))?( (?<condition>during|with) (?<argument>\d+))?$")]
    private static partial Regex OptionPattern();
}
