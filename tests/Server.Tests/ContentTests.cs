/*
 * Serves files from a temporary folder to show that an operator's version wins, that a built-in
 * one fills the gap, and that no path leads out.
 */
using System.Net;
using Server.Http;

namespace Server.Tests;

public sealed class ContentTests
{
    [Fact]
    public async Task OperatorsFilesComeBeforeTheBuiltInOnesAndNothingOutsideTheirFolderIsServed()
    {
        var root = Directory.CreateTempSubdirectory();
        File.WriteAllText(Path.Combine(root.FullName, "secret"), "");
        File.WriteAllText(Path.Combine(root.CreateSubdirectory("content/Formal/1.0.0/Android").FullName, "version"), "mine");
        using var server = new TestServer(content: Path.Combine(root.FullName, "content"));

        Assert.Equal("mine", await server.Http.GetStringAsync("/QV/Formal/1.0.0/Android/version"));
        Assert.Contains("\"ver\":\"2.0.0.0\"", await server.Http.GetStringAsync("/QV/Formal/2.0.0/Android/version"));
        // These go straight to the backend because an HTTP client would resolve the ".." before
        // sending. The folder above holds a real "secret", so there is something to find.
        Assert.All(
            ["/QV/../secret", "/QV/..\\secret", $"/QV/{root.FullName}/secret"],
            path => Assert.Equal(
                HttpStatusCode.BadRequest, server.Backend.Handle(new ServerRequest("", path, "", default, _ => "")).Status));
        root.Delete(recursive: true);
    }
}
