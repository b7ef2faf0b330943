using System.IO.Compression;

namespace Engine.Tests;

public sealed class AssetBundleTests : HostedTest
{
    private const string Hash = "0123456789abcdef0123456789abcdef";

    private string Source => Path.Combine(Host.DataFolder, "server", "bundle");

    private string Address => "file://" + Source;

    [Fact]
    public void TheSameContentIsDownloadedOnce_AndADamagedCopyAgain()
    {
        var crc = Publish(("greeting.txt", "hello"));
        Assert.Equal("hello", Fetch(Hash, crc).Bundle?.Load("greeting")[0]);

        // With the source gone, the second fetch can succeed only from the cache. The changed hash
        // has no cached copy, so that request goes to the address and reports a 404.
        File.Delete(Source);
        Assert.NotNull(Fetch(Hash, crc).Bundle);
        Assert.Contains("404", Fetch(Hash.Replace('0', '1'), crc).Error);

        // Assert.Single also shows that the failed fetch left no file of its own in the cache. The
        // damaged copy costs one failed request; the one after it downloads again.
        File.WriteAllText(Assert.Single(Directory.GetFiles(Device.Current.CacheFolder, "*", SearchOption.AllDirectories)), "damaged");
        crc = Publish(("greeting.txt", "hello"));
        Assert.Null(Fetch(Hash, crc).Bundle);
        Assert.NotNull(Fetch(Hash, crc).Bundle);
    }

    [Theory]
    [InlineData(Hash, 1, "checksum")]
    [InlineData("../../../escape", 0, "not the hash")]
    public void ADownloadThatIsNotWhatWasAnnouncedIsRefusedAndLeavesNothing(string hash, uint error, string reason)
    {
        // An error of 1 makes the announced checksum wrong; 0 keeps it right, so that the second
        // case can fail on its hash alone.
        var request = Fetch(hash, Publish(("greeting.txt", "hello")) + error);

        Assert.Contains(reason, request.Error);
        Assert.Equal([Source], Directory.GetFiles(Host.DataFolder, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void WhoCannotWaitGetsTheBundleInTheSameFrame()
    {
        var request = BundleRequest.Fetch(Address, Hash, Publish(("greeting.txt", "hello")));
        request.Finish();
        Assert.NotNull(request.Bundle);
    }

    [Fact]
    public void EachFileIsReadAsWhatItIs()
    {
        Publish(
            ("views/Card.xml", "<Widget><Label name='Title' /></Widget>"),
            ("all.shader", "shader night\n  color #808080\nshader ghost\n  grey"),
            ("rest.bin", "?"));
        var bundle = BundleRequest.Open(Source);
        bundle.Finish();

        // "card" finds views/Card.xml, without folder, extension or capital letter.
        var card = bundle.Bundle!.Load("card").OfType<ObjectTemplate>().Single().Instantiate();
        Assert.Equal(("Card", true), (card.Name, card.Find("Title") is Label));
        Assert.Equal(["night", "ghost"], bundle.Bundle.LoadAll<Shader>().Select(shader => shader.Name));
        Assert.Equal("?"u8.ToArray(), bundle.Bundle.Load("rest.bin")[0]);
        Assert.Empty(bundle.Bundle.Load("nothing"));
    }

    private BundleRequest Fetch(string hash, uint crc)
    {
        var request = BundleRequest.Fetch(Address, hash, crc);
        Assert.True(Host.RunUntil(() => request.IsDone, 3));
        return request;
    }

    private uint Publish(params (string Path, string Text)[] files)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Source)!);
        // The block must end before the bytes are read, because ZipArchive writes its directory
        // when it is disposed.
        using (var zip = new ZipArchive(File.Create(Source), ZipArchiveMode.Create))
        {
            foreach (var (path, text) in files)
            {
                using var writer = new StreamWriter(zip.CreateEntry(path).Open());
                writer.Write(text);
            }
        }

        return Crc32.Of(File.ReadAllBytes(Source));
    }
}
