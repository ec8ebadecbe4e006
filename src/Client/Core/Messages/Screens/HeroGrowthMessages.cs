/*
 * Signals that taking heroes apart has finished, without saying which.
 */
using QelMessenger;

namespace QelNotify;

public class HeroInfos_Disassemble_Finish : Messenger<HeroInfos_Disassemble_Finish>;
