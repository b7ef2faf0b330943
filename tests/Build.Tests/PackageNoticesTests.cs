/*
 * Checks the licence notices that are written for the packages behind a set of library files.
 * Unpack lays out a package folder in a temporary directory and returns the path its library would
 * have, and PackageNotices.Write must find the licence from that path. The directory is removed
 * after each test.
 */
using Packer;

namespace Build.Tests;

public sealed class PackageNoticesTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("notices-").FullName;

    private string Output => Path.Combine(_folder, "NOTICES.txt");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void EveryPackageStandsAboveItsOwnTextOrTheStandardOne()
    {
        // Own and Shared differ only in a trailing line break and must share one copy of the text.
        // The last path lies in no package folder and must be passed over.
        string[] files =
        [
            Unpack("Own", "MIT", ("LICENSE.md", "Own text"), ("README.md", "No notice")),
            Unpack("Shared", "MIT", ("license", "Own text\r\n")),
            Unpack("Bare", "MIT"),
            Path.Combine(_folder, "our.dll"),
        ];
        PackageNotices.Write(Output, files);

        var notices = File.ReadAllText(Output);
        Assert.Contains("Own 1.0, (c) Own\nShared 1.0, (c) Shared\n", notices);
        // Splitting at a text that occurs once gives two pieces.
        Assert.Equal(2, notices.Split("Own text").Length);
        Assert.Matches("Bare 1.0, [^=]*=+\\s+MIT License\\s+Permission is hereby granted", notices);
        Assert.DoesNotContain("No notice", notices);
    }

    [Fact]
    public void APackageWithoutAnyLicenceTextStopsThePublishing()
    {
        var file = Unpack("Odd", "Unheard-Of");
        Assert.Contains("Odd 1.0", Assert.Throws<InvalidDataException>(() => PackageNotices.Write(Output, [file])).Message);
    }

    /// <summary>
    /// Writes the nuspec and the texts but no library, so the returned path names a file that does
    /// not exist.
    /// </summary>
    private string Unpack(string id, string licence, params (string Name, string Text)[] texts)
    {
        var library = Directory.CreateDirectory(Path.Combine(_folder, id, "lib")).FullName;
        File.WriteAllText(Path.Combine(_folder, id, $"{id}.nuspec"), $"""
            <package xmlns="http://schemas.microsoft.com/packaging/2013/05/nuspec.xsd"><metadata>
              <id>{id}</id><version>1.0</version><license type="expression">{licence}</license><copyright>(c) {id}</copyright>
            </metadata></package>
            """);
        Array.ForEach(texts, text => File.WriteAllText(Path.Combine(_folder, id, text.Name), text.Text));
        return Path.Combine(library, $"{id}.dll");
    }
}
