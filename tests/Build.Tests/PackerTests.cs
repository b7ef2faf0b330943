/*
 * Checks the content packer against a small content folder that the constructor writes anew for
 * each test. The tests on references and clashes add or replace one file, run TableStep and expect
 * exactly one warning, which also proves that the valid entries beside the bad one pass. The test
 * on repeated work drives WhenChanged through Packs, with a new context for each run.
 */
using Packer;

namespace Build.Tests;

public sealed class PackerTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("packer-").FullName;

    public PackerTests()
    {
        Write("texts/all.csv", "key,en,ja,ko,tc\nhello,Hi,やあ,안녕,嗨");
        Write("tables/a/item.csv", "ID,Price\n1,5");
        Write("art/house-bakery.svg", "");
        Write("views/Shop.xml", "<Widget/>");
    }

    private string Output => Path.Combine(_folder, "packed");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// The good value 1&amp;0 must pass although the item table has only row 1.
    /// </summary>
    [Theory]
    [InlineData("text", "hello", "bye")]
    [InlineData("item", "1&0", "2")]
    [InlineData("sprite", "house-bakery", "house-barn")]
    [InlineData("sprite", "house-bakery/roof", "house-bakery/moat")]
    [InlineData("sound", "button", "buton")]
    [InlineData("view", "Shop", "Bank")]
    public void ABrokenReferenceOfATableNamesFileRowAndColumn(string target, string good, string bad)
    {
        Write("tables/a/gift.csv", $"ID,Thing>{target}\n1,{good}\n2,{bad}");
        Assert.Equal($"tables/a/gift.csv(3): column 'Thing': there is no {target} \"{bad}\"", OnlyWarning());
    }

    /// <summary>
    /// An empty sound or effect is no broken reference.
    /// </summary>
    [Theory]
    [InlineData("key", "text", "hello")]
    [InlineData("titleKey", "text", "hello")]
    [InlineData("view.openSound", "sound", "button")]
    [InlineData("sound", "sound", "")]
    [InlineData("figure", "figure", "house-bakery")]
    [InlineData("effect", "effect", "")]
    public void ABrokenReferenceOfAViewNamesFileLineAndAttribute(string attribute, string target, string good)
    {
        Write("views/Shop.xml", $"<Widget {attribute}='{good}'>\n<Box template='Line' {attribute}='typo'/></Widget>");
        Assert.Equal($"views/Shop.xml(2): attribute '{attribute}': there is no {target} \"typo\"", OnlyWarning());
    }

    /// <summary>
    /// Both item.csv files feed one table: row 1 costs 5 in folder a and 6 in folder b, which is a
    /// clash.
    /// </summary>
    [Theory]
    [InlineData("texts/more.csv", "key,en,ja,ko,tc\nbye,Bye,,안녕,再見", "column 'ja': \"bye\" has no text")]
    [InlineData("texts/more.csv", "key,en,ja,ko,tc\nlevel,Lv {0},Lv {0},Lv {1},Lv {0}", "column 'ko': \"level\" has other placeholders")]
    [InlineData("tables/b/item.csv", "ID,Price\n1,6", "column 'Price': row 1 is already \"5\"")]
    public void GapsAndClashesAreReported(string file, string csv, string warning)
    {
        Write(file, csv);
        Assert.StartsWith($"{file}(2): {warning}", OnlyWarning());
    }

    [Fact]
    public void WorkIsRepeatedOnlyAfterAChangeAFailureOrTheLossOfTheOutput()
    {
        Assert.Equal([true, false], [Packs(), Packs()]);
        Write("tables/a/item.csv", "ID,Price\n1,500");
        // A run that reported an error must not count as done, so the next one works again without
        // any change to the input.
        Assert.Equal([true, true, false], [Packs(fails: true), Packs(), Packs()]);
        Directory.Delete(Output, recursive: true);
        Assert.True(Packs());
    }

    private PackContext NewContext() => new(Path.Combine(_folder, "content"), Output, typeof(PackContext).Assembly.Location);

    private bool Packs(bool fails = false)
    {
        // Each call makes its own context, so what an earlier run did can only be known from what
        // it left on disk.
        var (context, worked) = (NewContext(), false);
        // Something is written before the step in each run, so finding output from this run must
        // not be taken as proof that the step's own output is still there.
        context.Write("earlier-step.txt", []);
        context.WhenChanged("step", context.Files("tables"), () =>
        {
            worked = true;
            if (fails)
            {
                context.Error("item.csv", 1, "on purpose");
            }
        });
        return worked;
    }

    private string OnlyWarning()
    {
        var context = NewContext();
        new TableStep().Run(context);
        // Backslashes are replaced so that the expected paths also match on Windows.
        return Assert.Single(context.Warnings).Replace('\\', '/');
    }

    private void Write(string file, string text)
    {
        var path = Path.Combine(_folder, "content", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
