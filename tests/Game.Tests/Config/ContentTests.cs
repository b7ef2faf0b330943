/*
 * Checks the shipped game content as a whole: the packer's warnings file, the row records marked
 * with TableAttribute, the tables inspected by ITableCheck classes, and the agreement of server
 * and game on the same tables. The host field is built first, then the constructor fills the store
 * with the packed tables that the checks read. Problems travel as lines of text to AssertNone, so
 * a failing run lists them together.
 */
using System.Reflection;
using Server.Tables;

namespace Game.Tests;

public sealed class ContentTests : IDisposable
{
    private static readonly Type[] GameTypes = typeof(TableDatas).Assembly.GetTypes();

    private readonly HeadlessHost _host = new();

    public ContentTests() => PackedTables.Load();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ThePackerFoundNoBrokenReferenceOrMissingTranslation() => AssertNone(File.ReadAllLines(GameContent.Root + ".warnings.txt"));

    [Fact]
    public void EveryRowRecordFindsItsColumnsAndReadsItsCells() =>
        AssertNone(GameTypes.Where(type => type.IsDefined(typeof(TableAttribute))).SelectMany(MappingProblems));

    [Fact]
    public void EveryFeatureAcceptsItsTables() => AssertNone(GameTypes
        .Where(type => type.IsClass && !type.IsAbstract && type.IsAssignableTo(typeof(ITableCheck)))
        .SelectMany(type => ((ITableCheck)Activator.CreateInstance(type)!).FindProblems()));

    [Fact]
    public void TheServerReadsEachTableAsTheGameDoes()
    {
        Assert.NotEmpty(GameTables.Names);
        // Cells are joined in the game's column order on both sides, so a difference in row order
        // or row count fails as well.
        foreach (var name in GameTables.Names)
        {
            var columns = TableDatas.GetFields(name)!;
            Assert.Equal(
                TableDatas.GetRows(name).Select(row => string.Join('|', columns.Select(row.Text))),
                GameTables.Read(name).Select(row => string.Join('|', columns.Select(column => row[column]))));
        }
    }

    private static void AssertNone(IEnumerable<string> problems)
    {
        var report = string.Join('\n', problems);
        Assert.True(report.Length == 0, report);
    }

    /// <summary>
    /// A missing table ends the check early because the mapper needs one. Otherwise unbound columns
    /// are listed first, then the message of each row that fails to map; one bad row does not hide
    /// the next.
    /// </summary>
    private static IEnumerable<string> MappingProblems(Type record)
    {
        var name = record.GetCustomAttribute<TableAttribute>()!.Name;
        if (TableDatas.Find(name) is not { } table)
        {
            return [$"{record.Name}: there is no table {name}"];
        }

        var mapper = new RowMapper(record, table);
        return mapper.Bindings.Where(binding => !binding.HasColumn)
            .Select(binding => $"{record.Name}: {name} has no column {binding.Title}")
            .Concat(
                Enumerable.Range(0, table.IDList.Count).Select(row => Record.Exception(() => mapper.Map(row))?.Message).OfType<string>());
    }
}
