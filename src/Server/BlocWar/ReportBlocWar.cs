using Server.Api;

namespace Server.BlocWar;

/// <summary>The caller's score of a fight.</summary>
[Api("blocWarReport")]
public sealed class ReportBlocWar(BlocWarStore wars) : IGameApi
{
    public object Handle(ApiCall call) => wars.Report(call);
}
