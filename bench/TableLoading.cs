/*
 * Writes 150 encoded tables, then decodes them in parallel as a yardstick and loads the same files
 * through TableBatch, which may take at most three times as long.
 */
using System.Text;

namespace Bench;

/// <summary>Loading the tables of a login must cost little more than reading, decrypting and unpacking their files.</summary>
public sealed class TableLoading : Benchmark
{
    private const int Tables = 150;
    private const int RowsPerTable = 2000;

    public override void Run()
    {
        using var host = new HeadlessHost();
        var entries = Enumerable.Range(0, Tables).Select(WriteTable).ToList();
        var paths = entries.ConvertAll(entry => Settings.GetPersistentAssetPath(entry.directory));

        var plain = Measure(1, () => Parallel.ForEach(paths, path => TableFile.Decode(File.ReadAllBytes(path))));
        var loading = Measure(1, () => TableBatch.LoadCsv(entries).Work.Wait());

        // Rows per microsecond equal million rows per second: 300,000 rows in 100,000 µs are 3.0.
        Print("read, decrypt and unpack", $"{Tables * RowsPerTable / plain.Microseconds:0.0} million rows a second");
        Print("load", $"{Tables * RowsPerTable / loading.Microseconds:0.0} million rows a second, {loading.Microseconds / 1000:0} ms");
        AtMost("load against plain reading", loading.Microseconds / plain.Microseconds, 3);
    }

    private static RawAsset WriteTable(int number)
    {
        // The table's number is the seed, so each run writes the same rows and the tables differ
        // from one another.
        var random = new Random(number);
        var text = new StringBuilder("ID,NameKey,Icon,Cost,Rate,Drops,Type,Next,Attack,Health\n");
        for (var id = 10001; id <= 10000 + RowsPerTable; id++)
        {
            // IDs run from 10001 to 12000 and each row names the following ID as its Next, so the
            // last one points to 12001, which has no row.
            text.Append(
                $"{id},name_{id},icon-{random.Next(200)},{random.Next()},{random.NextSingle()},{random.Next(9999)}&{random.Next(9999)},")
                .Append($"{random.Next(8)},{id + 1},{random.Next(99999)},{random.Next(999999)}\n");
        }

        var entry = new RawAsset($"table{number}.csv", "", 0, $"config_common/CSVAssets/table{number}.csv");
        // Run derives its paths from the same directory value, so the plain pass reads exactly the
        // files written here.
        FileReadWrite.Write(Settings.GetPersistentAssetPath(entry.directory), TableFile.Encode(Encoding.UTF8.GetBytes(text.ToString())));
        return entry;
    }
}
