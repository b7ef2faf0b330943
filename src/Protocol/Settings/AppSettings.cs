using System.Text.Json;

namespace Protocol;

/// <summary>
/// Keys, secrets and addresses. "settings.json" beside the program holds the values of the development set-up; an environment
/// variable overrides one: "tables.key" is TREMOR_TABLES_KEY. Values are never logged.
/// </summary>
public static class AppSettings
{
    public const string FileName = "settings.json";

    private static readonly Lazy<Dictionary<string, string>> FromFile = new(ReadFile);

    public static string Get(string name) =>
        Find(name) ?? throw new InvalidOperationException($"The setting \"{name}\" is neither in {FileName} nor in {VariableOf(name)}.");

    public static string? Find(string name) =>
        Environment.GetEnvironmentVariable(VariableOf(name)) ?? FromFile.Value.GetValueOrDefault(name);

    private static string VariableOf(string name) => "TREMOR_" + name.Replace('.', '_').ToUpperInvariant();

    private static Dictionary<string, string> ReadFile()
    {
        var path = Path.Combine(AppContext.BaseDirectory, FileName);
        if (!File.Exists(path))
        {
            return [];
        }

        using var document = JsonDocument.Parse(File.ReadAllBytes(path));
        return document.RootElement.EnumerateObject().ToDictionary(setting => setting.Name, setting => setting.Value.ToString());
    }
}
