using Newtonsoft.Json.Linq;

namespace Game.Tests;

/// <summary>
/// One API in the form that game and server have agreed on. Both sides of this repository share their records, so only literal texts show
/// that a change of those has broken the agreement.
/// </summary>
/// <param name="Request">The method and the own fields by name; "*" stands for any value.</param>
/// <param name="Ask">What makes the game send it.</param>
/// <param name="IsUnderstood">What the game has made of the reply.</param>
public sealed record ApiForm(string Api, string Request, string Reply, Action Ask, Func<bool> IsUnderstood)
{
    /// <summary>Whether a request has this form, whatever the order of the members in its JSON.</summary>
    public bool Allows(string sent)
    {
        var (expected, actual) = (Request.Split('&'), sent.Split('&'));
        return expected.Length == actual.Length && expected.Zip(actual).All(field => IsSame(field.First, field.Second));
    }

    private static bool IsSame(string expected, string actual)
    {
        var start = expected.IndexOf('=') + 1;
        return expected == actual
            || (start > 0 && actual.StartsWith(expected[..start], StringComparison.Ordinal) && (expected[start..] == "*"
                || (expected[start] == '{' && IsSame(JToken.Parse(expected[start..]), JToken.Parse(actual[start..])))));
    }

    private static bool IsSame(JToken expected, JToken actual) => expected switch
    {
        JValue { Value: "*" } => true,
        JObject wanted => actual is JObject given && wanted.Count == given.Count
            && wanted.Properties().All(member => given[member.Name] is { } value && IsSame(member.Value, value)),
        JArray wanted => actual is JArray given && wanted.Count == given.Count
            && wanted.Zip(given).All(element => IsSame(element.First, element.Second)),
        _ => JToken.DeepEquals(expected, actual),
    };
}
