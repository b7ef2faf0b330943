using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Game.Save;

/// <summary>A plain copy of the wallet's three kinds of balance, by currency id; changing it changes no save.</summary>
public sealed class CoinStorageData
{
    public Dictionary<int, OperationData> operationDatas { get; private init; } = [];

    public Dictionary<int, long> numbers { get; private init; } = [];

    public Dictionary<int, KeyData> keys { get; private init; } = [];

    /// <summary>Any of the three arrays may be missing; an id that occurs twice in one is an error.</summary>
    public static CoinStorageData ReadJson(string jsonStr)
    {
        var json = JObject.Parse(jsonStr);
        return new CoinStorageData
        {
            operationDatas = Read(json["operationDatas"], entry => OperationData.ReadJsonData(entry["data"])),
            numbers = Read(json["numbers"], entry => Lenient(entry["count"])),
            keys = Read(json["keys"], entry => KeyData.Create(entry["key_data"]!)),
        };
    }

    public CoinStorageData Copy() => new()
    {
        operationDatas = new(operationDatas),
        numbers = new(numbers),
        keys = keys.ToDictionary(entry => entry.Key, entry => KeyData.Create(entry.Value)),
    };

    private static Dictionary<int, T> Read<T>(JToken? entries, Func<JToken, T> value) =>
        entries?.ToDictionary(entry => (int)Lenient(entry["id"]), value) ?? [];

    private static long Lenient(JToken? number) =>
        long.TryParse(number?.ToString(), CultureInfo.InvariantCulture, out var value) ? value : 0;
}
