/*
 * Checks the file helpers on real files below the host's data folder: writing, moving, copying,
 * filtered listing and the test for empty folders. Make creates the input files, and Relative and
 * FilesIn turn results into paths with forward slashes, so that expectations hold on every
 * platform.
 */
using VURUD.Util;

namespace Game.Tests;

public sealed class FileUtilTests : StageTest
{
    private string Folder => Path.Combine(Host.DataFolder, "files");

    [Fact]
    public void AFileThatCannotBeWrittenKeepsItsOldContent()
    {
        var path = Path.Combine(Folder, "new", "a.txt");
        Assert.True(FileUtil.CreateTextFile(path, "old"));
        // A folder already has this name, so writing a text file there has to fail and log an
        // error.
        Directory.CreateDirectory(Path.Combine(Folder, "taken"));

        Assert.False(FileUtil.CreateTextFile(Path.Combine(Folder, "taken"), "text"));
        Assert.StartsWith("File written fail: ", Assert.Single(Errors));
        Assert.False(FileUtil.CreateTextFile("", "text"));
        // Creating a file that already exists must not empty it. The next check also shows that
        // the failed writes left no extra file behind.
        FileUtil.CreateFile(path);
        Assert.Equal("old", File.ReadAllText(Assert.Single(Directory.GetFiles(Folder, "*", SearchOption.AllDirectories))));
    }

    [Fact]
    public void MovingAFileOntoItselfKeepsIt()
    {
        Make("a.txt", "b.txt");
        var (a, b) = (Path.Combine(Folder, "a.txt"), Path.Combine(Folder, "b.txt"));

        // The extra dot spells the same file differently, so a plain comparison of the two strings
        // would not notice that source and target are one.
        FileUtil.MoveFile(a, Path.Combine(Folder, ".", "a.txt"), overwrite: true);
        Assert.Throws<IOException>(() => FileUtil.MoveFile(a, b, overwrite: false));
        FileUtil.MoveFile(a, b, overwrite: true);
        // The source is gone by now, and the second move must not delete the target before finding
        // that out.
        FileUtil.MoveFile(a, b, overwrite: true);

        Assert.Equal("a.txt", File.ReadAllText(Assert.Single(Directory.GetFiles(Folder))));
    }

    [Fact]
    public void AFolderIsCopiedWholeButNeverIntoItself()
    {
        Make("a.txt", "a.txt.meta", "sub/b.txt");
        var copy = Folder + "-copy";

        FileUtil.CopyFolder(Folder, copy, skipMeta: true);

        Assert.Equal(["a.txt", "sub/b.txt"], FilesIn(copy));
        // A copy into its own subfolder would keep meeting the files it has just written, so it is
        // refused.
        Assert.Throws<IOException>(() => FileUtil.CopyFolder(Folder, Path.Combine(Folder, "sub", "deep"), skipMeta: false));
        FileUtil.ClearFolder(copy);
        Assert.Empty(Directory.GetFileSystemEntries(copy));
        FileUtil.DeleteAssetFolder(copy, check: true);
        // Deleting a folder that no longer exists must pass quietly.
        FileUtil.DeleteAssetFolder(copy, check: true);
        Assert.False(Directory.Exists(copy));
    }

    [Fact]
    public void AFilterAllowsExtensionsByTheFirstPartOfThePathThatFits()
    {
        Make("art/a.png", "art/a.txt", "art/a.png.meta", "art/bare", "b.txt", "b.txt~");
        var found = new List<string>();

        // The path art/a.txt contains both keys, but "art" decides and does not allow .txt.
        // Neither key occurs in b.txt, which is still listed, while the .meta and ~ files are left
        // out.
        FileUtil.RecursivePath(Folder, new Dictionary<string, string> { ["art"] = ".png|.jpg", ["a."] = ".txt" }, found);

        Assert.Equal(["b.txt", "art/a.png"], found.Select(Relative));
    }

    [Fact]
    public void MetadataAloneLeavesAFolderEmpty()
    {
        // Neither a subfolder nor a .meta file counts as content, but a real file at any depth
        // does.
        Make("sub/a.meta");
        Assert.True(FileUtil.IsEmptyFolder(Folder));
        Make("sub/deep/b.txt");
        Assert.False(FileUtil.IsEmptyFolder(Folder));
    }

    /// <summary>
    /// Each file's content is its own relative name, which lets a test tell after a move whose
    /// content survived.
    /// </summary>
    private void Make(params string[] files)
    {
        foreach (var file in files)
        {
            FileUtil.CreateTextFile(Path.Combine(Folder, file), file);
        }
    }

    private string Relative(string path) => Path.GetRelativePath(Folder, path).Replace('\\', '/');

    private IEnumerable<string> FilesIn(string folder) => Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/')).Order();
}
