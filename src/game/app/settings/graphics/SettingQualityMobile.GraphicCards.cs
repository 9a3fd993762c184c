namespace Zelk;

public sealed partial class SettingQualityMobile
{
    /// <summary>What each level is right for. The first that fits is taken.</summary>
    static readonly (GameQualityLevel Level, string[] Names)[] _graphicCards =
    [
        (GameQualityLevel.Fastest,
        [
            "Mali-T628 MP6", "Mali-T760 MP4", "SGX554MP4", "Mali-T628 MP4", "Adreno (TM) 509", "Adreno (TM) 508", "Adreno (TM) 506",
            "Adreno (TM) 505", "Adreno (TM) 504", "Mali-T860 MP2", "Mali-T830 MP3", "Mali-T604 MP4", "GeForce Tegra 4", "PowerVR G6200",
            "Adreno (TM) 405", "Mali-T830 MP2", "GE8322 / IMG8322", "SGX543MP4", "Mali-T624", "Adreno (TM) 320", "Mali-T760 MP2", "Mali-T720 MP4",
            "Mali-450 MP4", "Mali-T830 MP1", "SGX543MP3", "SGX543MP2", "SGX545", "SGX544MP2", "Mali-T720 MP2", "SGX544", "Adreno (TM) 308",
            "Adreno (TM) 306", "Adreno (TM) 305", "Adreno (TM) 304", "Mali-T720", "GC7000UL", "Adreno (TM) 302", "Adreno (TM) 225", "GC4000",
            "Mali-400 MP4", "VideoCore-IV", "Adreno (TM) 220", "Vivante GC1000+ Dual-Core", "Mali-400 MP2", "Mali-400 MP", "SGX540",
            "Adreno (TM) 205", "Adreno (TM) 203", "GC800", "SGX535", "SGX531", "SGX530", "Adreno (TM) 200", "Mali-200", "Apple A7 GPU",
            "Apple A8 GPU", "Apple A9 GPU", "Apple A10 GPU",
        ]),
        (GameQualityLevel.Fast,
        [
            "Adreno (TM) 620", "Adreno (TM) 418", "Adreno (TM) 618", "Adreno (TM) 616", "Mali-G51 MP4", "Adreno (TM) 612", "Adreno (TM) 610",
            "Adreno (TM) 512", "Adreno (TM) 510", "Adreno (TM) 330", "PowerVR G6430", "PowerVR GX6250", "PowerVR G6400",
        ]),
        (GameQualityLevel.Simple,
        [
            "A9X / PowerVR GT7xxx", "A9 / PowerVR GT7600", "Mali-T880 MP12", "Mali-G76 MP4", "Mali-T760 MP8", "Adreno (TM) 430", "Mali-G71 MP2",
            "Mali-G72 MP3", "Mali-T880 MP4", "Mali-G52 MP6", "Mali-G52 MP2", "Mali-T760 MP6", "Mali-T880 MP2", "PowerVR GX6450", "Adreno (TM) 420",
            "PowerVR GE8320", "PowerVR GE8300", "PowerVR GE8100", "Apple A11 GPU",
        ]),
        (GameQualityLevel.Good,
        [
            "A11 Bionic GPU", "A10X Fusion GPU", "Tegra X1 Maxwell GPU", "Adreno (TM) 650", "A10 Fusion GPU", "Mali-G77 MP11", "Mali-G76 MP16",
            "Adreno (TM) 640", "Mali-G76 MP12", "Mali-G76 MP10", "Adreno (TM) 540", "Mali-G57 MP6", "Mali-G72 MP18", "Mali-G71 MP20", "Mali-G72 MP12",
            "Mali-G71 MP8", "PowerVR GM9446", "Adreno (TM) 530", "PowerVR GXA6850", "GeForce ULP K1", "Tegra K1 Kepler GPU",
        ]),
        (GameQualityLevel.Beautiful,
        [
            "A12Z Bionic GPU", "A12X Bionic GPU", "A13 Bionic GPU", "A12 Bionic GPU", "Adreno (TM) 650",
        ]),
    ];
}
