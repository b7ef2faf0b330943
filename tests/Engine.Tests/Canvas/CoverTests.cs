/*
 * Checks which boxes on the main canvas count as covers, by the opening that
 * CanvasRoot.FindOpening leaves and by the colours in a photo of the screen.
 */
namespace Engine.Tests;

public sealed class CoverTests : HostedTest
{
    private static readonly Color Red = new(1, 0, 0);
    private static readonly Color Blue = new(0, 0, 1);

    [Fact]
    public void TheFieldIsLeftOutOnlyUnderWhatHidesItWholly()
    {
        var page = Add(Red, new Rect(0, 0, 1080, 1700));
        Add(Blue, new Rect(0, 1700, 1080, 220));
        Assert.True(CanvasRoot.FindOpening().IsEmpty);

        // Three changes in turn spoil the upper box as a cover: transparency, round corners and a
        // bare strip 40 units wide at the left. The lower box still hides everything from 1700
        // down, so the opening ends there, give or take 3 units.
        page.Alpha = 0.9f;
        Assert.InRange(CanvasRoot.FindOpening().MaxY, 1700, 1703);

        (page.Alpha, page.Radius) = (1, 20);
        Assert.InRange(CanvasRoot.FindOpening().MaxY, 1700, 1703);

        page.Radius = 0;
        page.Place(new Rect(40, 0, 1080, 1700));
        Assert.InRange(CanvasRoot.FindOpening().MaxY, 1700, 1703);
    }

    [Fact]
    public void WhatComesBetweenAndAfterCoversIsStillDrawn()
    {
        Add(Red, new Rect(0, 0, 1080, 1920));
        Add(Color.White, new Rect(100, 1600, 100, 200));
        Add(Blue, new Rect(0, 1700, 1080, 220));
        Add(Color.White, new Rect(300, 1800, 100, 100));
        var photo = Photo.Take();
        // The points lie on red, on the white box above the edge at 1700, on the blue that hides
        // its lower part, and on the last white box.
        Vector2[] points = [new(50, 1698), new(150, 1698), new(150, 1702), new(350, 1850)];
        Assert.Equal([Red, Color.White, Blue, Color.White], points.Select(photo.At));
    }

    private static Box Add(Color color, Rect area)
    {
        var box = WidgetBuilder.Create<Box>(CanvasRoot.Main);
        box.Color = color;
        box.Place(area);
        return box;
    }
}
