/*
 * Checks which pictures of other players the head icon fetches, shows and keeps, with a few tests
 * of names and title frames beside them. A private handler answers in place of the web: the last
 * part of the address picks the reply, and requests are counted. The picture tests show a look in
 * a row, let the work settle, then compare the sprite, the cache or that count. The handler and
 * the allowed host are set in the constructor, before a row asks for a picture.
 */
using System.Net;
using SkiaSharp;

namespace Game.Tests;

public sealed class PlayerPictureTests : ViewTest
{
    private readonly PictureServer _server = new();

    public PlayerPictureTests()
    {
        WebTransport.Handler = _server;
        Environment.SetEnvironmentVariable("TREMOR_PICTURES_HOSTS", "pictures.test");
    }

    [Theory]
    [InlineData("small", true)]
    [InlineData("missing", false)]
    [InlineData("text", false)]
    [InlineData("wide", false)]
    [InlineData("heavy", false)]
    public void OnlyARealPictureOfModestSizeIsShownAndKept(string file, bool isShown)
    {
        var head = HeadIconComponents.Create(CanvasRoot.Main);

        head.Root.Show(Stranger(file));
        // Taken before settling, this is the sprite shown while the picture is still on its way.
        var standIn = head.Portrait.Sprite;
        Settle();
        Assert.Equal(isShown, head.Portrait.Sprite != standIn);

        head.Root.Show(Stranger(file));
        Settle();
        // A kept picture needs no second request, so the count stays 1; a refused one is not kept
        // and is asked for again.
        Assert.Equal(isShown, _server.Requests == 1);
    }

    [Fact]
    public void ALatePictureGoesToTheCacheButNotIntoARowThatShowsSomeoneElse()
    {
        var head = HeadIconComponents.Create(CanvasRoot.Main);

        head.Root.Show(Stranger("small"));
        head.Root.Show(new PlayerLook("another", "Bo", HeadIconId: ""));
        var portrait = head.Portrait.Sprite;
        Settle();

        Assert.NotNull(AvatarPictures.GetInstance().Find("stranger"));
        Assert.Same(portrait, head.Portrait.Sprite);
    }

    /// <summary>
    /// Eight characters of the id are used, and the dots follow even a shorter one such as abc.
    /// </summary>
    [Theory]
    [InlineData("", "0123456789", "01234567...")]
    [InlineData(null, "abc", "abc...")]
    [InlineData("Bo", "abc", "Bo")]
    public void APlayerWithoutANameGoesByTheStartOfTheId(string? name, string uid, string shown) =>
        Assert.Equal(shown, new PlayerLook(uid, name, "").DisplayName);

    [Fact]
    public void AnAnimatedTitleFrameMovesBehindItsWords()
    {
        var plate = TitlePlateComponents.Create(CanvasRoot.Main);

        plate.Root.Show("3004", OperationData.One);

        Assert.IsType<FigureView>(plate.Root.Children[0]);
        Assert.Same(plate.Title, plate.Root.Children[^1]);
    }

    /// <summary>
    /// The rows fail by scheme, by port, by a bare IP address, and by a host that merely begins
    /// with the allowed name.
    /// </summary>
    [Theory]
    [InlineData("http://pictures.test/small")]
    [InlineData("https://pictures.test:8443/small")]
    [InlineData("https://192.168.0.1/small")]
    [InlineData("https://me@pictures.test.elsewhere.test/small")]
    public void AStrangersPictureComesOnlyFromTheHostsOfTheSettings(string address)
    {
        HeadIconComponents.Create(CanvasRoot.Main).Root.Show(Stranger("small") with { HeadIconUrl = address });
        Settle();
        Assert.Equal(0, _server.Requests);
    }

    private static PlayerLook Stranger(string file) =>
        new("stranger", "Al", PlayerInfoProxy.PlatformHeadIcon, $"https://pictures.test/{file}");

    private sealed class PictureServer : HttpMessageHandler
    {
        public int Requests { get; private set; }

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            Requests++;
            // The heavy body is a valid picture with 3 MiB of zeros behind it, so its size must
            // refuse it; the wide one has few bytes but 5000 pixels. An unknown name gives null
            // and becomes a 404.
            var body = request.RequestUri!.Segments[^1] switch
            {
                "small" => Png(width: 8),
                "wide" => Png(width: 5000),
                "heavy" => [.. Png(width: 8), .. new byte[3 << 20]],
                "text" => [.. "<html>"u8],
                _ => null,
            };
            var status = body == null ? HttpStatusCode.NotFound : HttpStatusCode.OK;
            return Task.FromResult(new HttpResponseMessage(status) { Content = new ByteArrayContent(body ?? []) });
        }

        private static byte[] Png(int width)
        {
            using var picture = new SKBitmap(width, 8);
            return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        }
    }
}
