/*
 * Checks how the resource manager and the sequential loader answer for assets that exist and
 * assets that do not. With bundles the replies arrive in later steps of the host; without them
 * they come within Start. A miss still reaches its callback, with null, so a chain goes on to its
 * end.
 */
namespace Game.Tests;

public sealed class ResourceManagerTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AChainOfLoadsKeepsItsOrderAndOutlastsAMissingAsset()
    {
        List<string> heard = [];
        var loader = new SequenceAsyncLoader(() => heard.Add("done"));
        loader.AddTask<Markup>("ItemCard", Note, "view");
        loader.AddTask<Markup>("NoSuchView", Note, "missing");
        loader.AddTask<FigureModel>("hero-rumbo", Note, "figure");

        loader.Start();
        // Start itself delivers nothing here; the replies need the host's steps.
        Assert.Empty(heard);
        _host.Step(3);

        Assert.Equal(["view True", "missing False", "figure True", "done"], heard);

        // Notes the label given with the task and whether an asset came, so "missing False" is a
        // callback that received null.
        void Note(object? asset, object? userdata) => heard.Add($"{userdata} {asset != null}");
    }

    [Fact]
    public void WithoutBundlesAnswersComeAtOnceAndMissesAreSilent()
    {
        GameConstants.UseBundle = false;
        List<ObjectTemplate?> heard = [];
        var loader = new SequenceAsyncLoader(() => heard.Add(null));
        loader.AddTask<ObjectTemplate>("RedpointNode", (template, _) => heard.Add(template));
        loader.AddTask<ObjectTemplate>("NoSuchTemplate", (template, _) => heard.Add(template));

        loader.Start();
        // The first null is the missing template, the second the completion callback, which adds
        // null as its mark.
        Assert.Equal(["RedpointNode", null, null], heard.Select(template => template?.Name));
        Assert.Null(ResourceManager.GetInstance().LoadAssets<ObjectTemplate>("NoSuchTemplate"));
        Assert.Empty(_host.Logged);
    }

    [Fact]
    public void EveryoneGetsAGreyMaterialOfTheirOwn()
    {
        var first = ResourceManager.GetInstance().GetUIDesaturateMaterial();
        Assert.NotSame(first, ResourceManager.GetInstance().GetUIDesaturateMaterial());
        Assert.Equal(1, first.Shader.Grey);
    }

    [Theory]
    [InlineData(null, null)]
    [InlineData("", null)]
    [InlineData("NoSuchFile", "Can Not Load Asset NoSuchFile")]
    [InlineData("../../global.json", "Can Not Load Asset ../../global.json")]
    public void WhatIsNotInTheContentGivesNothingAndOneLine(string? name, string? logged)
    {
        Assert.Null(ResourceManager.GetInstance().LoadAssets<string>(name));
        // SingleOrDefault throws on a second entry, so this also proves that a miss is logged no
        // more than once. A name that climbs out of the content is reported like any missing one.
        Assert.Equal(logged, _host.Logged.Select(entry => entry.Text).SingleOrDefault());
    }
}
