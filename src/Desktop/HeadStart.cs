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
    public static void Begin()
    {
        Task.Run(GameSteps.WarmUp);
        Task.Run(() => AppSettings.Find("server.url"));
        Task.Run(() => (SHA256.HashData([]), XElement.Parse("<a b='c' />", LoadOptions.SetLineInfo)));
        Task.Run(() => JsonConvert.DeserializeObject<GameDefineJson>("""{"version1":1}"""))
            .ContinueWith(_ => DescribeSavedModels())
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
