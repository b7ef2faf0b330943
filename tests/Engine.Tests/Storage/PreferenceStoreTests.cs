/*
 * Checks that PreferenceStore keeps its values on disk through odd keys, removal, damage and
 * failed writes. A second store on the same folder stands for a restart, because it can know only
 * what Flush has written. The tests look at the files directly: *.pref holds the current value of
 * a key, *.bak the one before it, and *.damaged-* a file that could not be read.
 */
namespace Engine.Tests;

public sealed class PreferenceStoreTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    private string Folder => Path.Combine(_host.DataFolder, "store");

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AnyKeyAndValueOutliveTheProcess_AndOnlyChangesAreWritten()
    {
        // Taken as file names, these keys would collide where case is ignored, leave the folder,
        // hold forbidden characters, be empty or exceed the usual limit of 255.
        string[] keys = ["key", "KEY", "../up", "a:b?", "", "音量", new('x', 400)];
        var store = new PreferenceStore(Folder);
        Array.ForEach(keys, key => store.Set(key, key + "\n"));
        store.Flush();

        store.Set("key", "key\n");
        store.Set("KEY", "other");
        store.Flush();

        // A rewritten file leaves its former version as a .bak, so one .bak means that setting
        // "key" to the value it already had wrote nothing.
        Assert.Single(Directory.GetFiles(Folder, "*.bak"));
        Assert.Equal(keys.Select(key => key == "KEY" ? "other" : key + "\n"), keys.Select(new PreferenceStore(Folder).Get));
    }

    [Fact]
    public void AFolderThatOthersCouldReadIsClosedToThem()
    {
        Directory.CreateDirectory(Folder);
        if (OperatingSystem.IsWindows())
        {
            return;
        }

        // Mode 755 lets others read the folder; Create must narrow an existing folder to 700, not
        // just set the mode on a new one.
        File.SetUnixFileMode(Folder, (UnixFileMode)0b111_101_101);
        PrivateFolder.Create(Folder);
        Assert.Equal((UnixFileMode)0b111_000_000, File.GetUnixFileMode(Folder));
    }

    [Fact]
    public void ARemovedKeyDoesNotComeBackFromItsLastGoodCopy()
    {
        var store = WithTwoVersions();

        // Null removes the key. Its .bak still holds "first", which a new store could bring back
        // if only the .pref went away.
        store.Set("key", null);
        store.Flush();

        Assert.Null(new PreferenceStore(Folder).Get("key"));
    }

    [Fact]
    public void AClearedStoreStaysEmptyEvenOfWhatWasStillToBeWritten()
    {
        var store = WithTwoVersions();
        // This value is not flushed yet, so Clear has to drop waiting changes as well as files, or
        // the next Flush would write it.
        store.Set("late", "value");

        store.Clear();
        store.Flush();

        Assert.Null(store.Get("key"));
        Assert.Empty(Directory.GetFiles(Folder));
    }

    [Fact]
    public void ADamagedFileIsKeptAsideAndNeverReplacesTheGoodCopy()
    {
        WithTwoVersions();
        File.WriteAllText(Directory.GetFiles(Folder, "*.pref").Single(), "junk");

        var store = new PreferenceStore(Folder);
        store.Set("key", "third");
        store.Flush();

        Assert.Equal("junk", File.ReadAllText(Directory.GetFiles(Folder, "*.damaged-*").Single()));
        // "third" replaced a damaged file, so the usual step of turning the current file into the
        // .bak must be left out here.
        Assert.EndsWith("first", File.ReadAllText(Directory.GetFiles(Folder, "*.bak").Single()));
    }

    [Fact]
    public void AFolderThatCannotBeWrittenIsReportedOnceAndTriedAgain()
    {
        // A file at the folder's path makes each write fail. The value has to stay waiting through
        // both failed flushes to be written by the third.
        File.WriteAllText(Folder, "in the way");
        var store = new PreferenceStore(Folder);
        store.Set("key", "value");
        store.Flush();
        store.Flush();

        File.Delete(Folder);
        store.Flush();

        Assert.Single(_host.Logged);
        Assert.Equal("value", new PreferenceStore(Folder).Get("key"));
    }

    [Fact]
    public void AValueThatCannotBeWrittenIsNotForgottenOverOneThatCan()
    {
        var store = WithTwoVersions();
        var file = Directory.GetFiles(Folder, "*.pref").Single();
        File.Delete(file);
        // A directory under the file's name blocks this one key, while files for other keys can
        // still be written.
        Directory.CreateDirectory(file);
        store.Set("key", "large");
        store.Flush();
        store.Set("other", "small");
        store.Flush();
        // The success of "other" must neither clear the failure nor drop "large", which is still
        // waiting.
        Assert.True(store.IsFailing);

        Directory.Delete(file);
        store.Flush();
        Assert.False(store.IsFailing);
        Assert.Equal(["large", "small"], new[] { "key", "other" }.Select(new PreferenceStore(Folder).Get));
    }

    /// <summary>
    /// Leaves "second" in the .pref and "first" in the .bak, since each Flush writes one version.
    /// </summary>
    private PreferenceStore WithTwoVersions()
    {
        var store = new PreferenceStore(Folder);
        foreach (var value in new[] { "first", "second" })
        {
            store.Set("key", value);
            store.Flush();
        }

        return store;
    }
}
