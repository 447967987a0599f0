import benefitsBanner from './benefitsBanner.png';
import candidateExplore from './candidateExplore.png';
import candidateFeedback from './candidateFeedback.png';
import candidateHero from './candidateHero.png';
import candidateHomeBg from './candidateHomeBg.png';
import cultureBanner from './cultureBanner.png';
import excellenceBanner from './excellenceBanner.png';
import healthBanner from './healthBanner.png';
import historyBanner from './historyBanner.png';
import homeBG from './homeBG.png';
import iconMyBadge from './iconMyBadge.png';
import iconMyVest from './iconMyVest.png';
import illustration from './illustration.png';
import integrityBanner from './integrityBanner.png';
import introToTimeline from './introToTimeline.png';
import korvani1960Logo from './korvani1960Logo.png';
import korvani1970Logo from './korvani1970Logo.png';
import korvani1980Logo from './korvani1980Logo.png';
import korvani1990Logo from './korvani1990Logo.png';
import korvani1994Logo from './korvani1994Logo.png';
import korvani1994Logo2 from './korvani1994Logo2.png';
import korvani1994Logo4 from './korvani1994Logo4.png';
import korvani1994Logo5 from './korvani1994Logo5.png';
import korvani2000Logo from './korvani2000Logo.png';
import korvani2010Logo from './korvani2010Logo.png';
import opportunityBanner from './opportunityBanner.png';
import respectBanner from './respectBanner.png';
import retirementBanner from './retirementBanner.png';
import serviceBanner from './serviceBanner.png';
import splashLogo from './splashLogo.png';
import thriveOnwardBanner from './thriveOnwardBanner.png';
import uscisIcon1 from './uscisIcon1.png';
import uscisIcon2 from './uscisIcon2.png';
import whatToWear from './whatToWear.png';

/** Each is made from its namesake in `svg/` with `rsvg-convert`. */
export const Images = {
  benefitsBanner,
  candidateExplore,
  candidateFeedback,
  candidateHero,
  candidateHomeBg,
  cultureBanner,
  excellenceBanner,
  healthBanner,
  historyBanner,
  homeBG,
  iconMyBadge,
  iconMyVest,
  illustration,
  integrityBanner,
  introToTimeline,
  korvani1960Logo,
  korvani1970Logo,
  korvani1980Logo,
  korvani1990Logo,
  korvani1994Logo,
  korvani1994Logo2,
  korvani1994Logo4,
  korvani1994Logo5,
  korvani2000Logo,
  korvani2010Logo,
  opportunityBanner,
  respectBanner,
  retirementBanner,
  serviceBanner,
  splashLogo,
  thriveOnwardBanner,
  uscisIcon1,
  uscisIcon2,
  whatToWear,
};
