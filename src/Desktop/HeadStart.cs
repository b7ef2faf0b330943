using System.Runtime;
using System.Security.Cryptography;
using System.Xml.Linq;
using Newtonsoft.Json;
using Protocol;

namespace Desktop;

/// <summary>
/// The first use of a library costs tens of milliseconds. Idle cores pay that here, side by side, instead of the boot chain one after
/// another. Nothing in here touches the stage, and the game works the same without it.
/// </summary>
internal static class HeadStart
{
    /// <summary>With what the first picture needs.</summary>
    public static void Begin()
    {
        Task.Run(GameSteps.WarmUp);
        Task.Run(() => AppSettings.Find("server.url"));
        Task.Run(() => (SHA256.HashData([]), XElement.Parse("<a b='c' />", LoadOptions.SetLineInfo)));
        Task.Run(() => JsonConvert.DeserializeObject<GameDefineJson>("""{"version1":1}"""));
    }

    /// <summary>With what the street needs. Any earlier it would hold up the thread that opens the window.</summary>
    public static void GoOn(string folder)
    {
        // The runtime compiles what the last start needed from here on.
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("start.profile");
        Task.Run(ProtoRequest.WarmUp);
        Task.Run(DescribeSavedModels)
            .ContinueWith(_ => FieldLibrary.WarmUp())
            .ContinueWith(_ => Effects.WarmUp());
    }

    private static void DescribeSavedModels()
    {
        var contracts = SavedContracts.Settings.ContractResolver!;
        foreach (var type in AssemblyIndex.ClassesBelow(typeof(ArchivesModelBase)))
        {
            contracts.ResolveContract(type);
        }
    }
}
